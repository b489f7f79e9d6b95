import type { Boot } from '../boot.ts';
import { element } from './dom.ts';
import { openLink } from './links.ts';

/** The host app's home: who is signed in, and a way into every feature. */
export const home = (boot: Boot, switchChild: () => void) =>
  element(
    'main',
    { class: 'home' },
    homeHeader(boot, switchChild),
    element(
      'nav',
      { 'aria-label': '功能' },
      ...boot.home.map(({ title, icon, link }) =>
        element(
          'button',
          { click: () => openLink(link) },
          // Workaround: Firefox ignores `loading` if `src` is set first. Remove it when the order no longer matters.
          element('img', { loading: 'lazy', src: `/preview/icons/${icon}.svg`, alt: '' }),
          title,
        ),
      ),
    ),
  );

/** The header of the home, where a parent of several children can switch between them. */
export function homeHeader({ account, app }: Boot, switchChild: () => void) {
  const { userInfo } = account;
  const name = userInfo.teacherName || userInfo.parentName;
  const role =
    app === 'parent' && userInfo.studentName ? `${userInfo.studentName}的家长` : account.label.replace(name, '').trim();
  return element(
    'header',
    {},
    element('img', { src: userInfo.avatar || '/preview/icons/hibiscus.svg', alt: '' }),
    element('div', {}, element('strong', {}, name), element('small', {}, `${userInfo.instName} · ${role}`)),
    account.children.length > 1 ? element('button', { click: () => switchChild() }, '切换孩子') : undefined,
  );
}
