import type { Account, Boot } from '../boot.ts';
import { setClock } from './clock.ts';

/** What the phone settles with its world, which holds for the platform at once. */
export function worldControls(boot: Boot, accountChanged: () => void) {
  async function tell<Answer>(topic: string, body: object): Promise<Answer> {
    const address = `/preview/worlds/${encodeURIComponent(boot.world.name)}/${topic}`;
    const answer = await fetch(address, { method: 'POST', body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  }
  async function changeAccount(topic: 'child' | 'login', details = {}) {
    boot.account = await tell<Account>(topic, { as: boot.account.name, ...details });
    accountChanged();
  }

  return {
    /** Follows another child of the parent: the next one, or the one of that name. */
    async switchChild(name?: string) {
      const { children, userInfo } = boot.account;
      const now = children.findIndex(({ id }) => String(id) === userInfo.studentId);
      const child = name ? children.find((one) => one.name === name) : children[(now + 1) % children.length];
      if (!child) throw new Error(`${boot.account.name} has no child ${name ?? ''}`);
      await changeAccount('child', { childId: child.id });
    },
    /** Signs the same user in again; the token before is refused from now on. */
    renewLogin: () => changeAccount('login'),
    /** Sets the time of phone and platform, such as "2026-11-30 18:00"; without one the phone takes over the platform's. */
    async time(time?: string) {
      setClock(boot, (await tell<{ timeShift: number }>('time', { time })).timeShift);
    },
  };
}
