import type { Account, Boot } from '../boot.ts';
import { setClock } from './clock.ts';

/** Controls of the phone that change its whole world, the platform included. */
export function worldControls(boot: Boot, onAccountChange: () => void) {
  async function post<Answer>(topic: string, body: object): Promise<Answer> {
    const address = `/preview/worlds/${encodeURIComponent(boot.world.name)}/${topic}`;
    const answer = await fetch(address, { method: 'POST', body: JSON.stringify(body) });
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  }
  async function changeAccount(topic: 'child' | 'login', details = {}) {
    boot.account = await post<Account>(topic, { as: boot.account.name, ...details });
    onAccountChange();
  }

  return {
    /** Switches to another child of the parent: the one of that name, or the next one. */
    async switchChild(name?: string) {
      const { children, userInfo } = boot.account;
      const current = children.findIndex(({ id }) => String(id) === userInfo.studentId);
      const child = name ? children.find((one) => one.name === name) : children[(current + 1) % children.length];
      if (!child) throw new Error(`${boot.account.name} has no child ${name ?? ''}`);
      await changeAccount('child', { childId: child.id });
    },
    /** Signs the same user in again, which makes the old token invalid. */
    renewLogin: () => changeAccount('login'),
    /** Sets the time of phone and platform, such as "2026-11-30 18:00". Without `time`, the phone takes over the platform's. */
    async time(time?: string) {
      setClock(boot, (await post<{ timeShift: number }>('time', { time })).timeShift);
    },
  };
}
