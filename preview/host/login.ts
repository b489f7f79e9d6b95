import type { Boot } from '../boot.ts';

/** What the host does with its user's login; the platform knows of it at once, as the next page of the system does. */
export const loginControls = (boot: Boot, changed: () => void) => ({
  /** Follows another child of the parent: the next one, or the one of that name. */
  switchChild(name?: string) {
    const { children, userInfo } = boot.account;
    const now = children.findIndex(({ id }) => String(id) === userInfo.studentId);
    const child = name ? children.find((one) => one.name === name) : children[(now + 1) % children.length];
    if (!child) throw new Error(`${boot.account.name} has no child ${name ?? ''}`);
    return change(boot, 'child', { childId: child.id }).then(changed);
  },
  /** Signs the same user in again; the token before is refused from now on. */
  renewLogin: () => change(boot, 'login').then(changed),
});

async function change(boot: Boot, topic: 'child' | 'login', details = {}) {
  const body = JSON.stringify({ as: boot.account.name, ...details });
  const answer = await fetch(`/preview/worlds/${encodeURIComponent(boot.world.name)}/${topic}`, {
    method: 'POST',
    body,
  });
  if (!answer.ok) throw new Error(await answer.text());
  boot.account = await answer.json();
}
