import { element } from './dom.ts';
import { openHostPage, openRootView } from './rootViews.ts';

/** Opens any link that the system or a user gives the host. */
export function openLink(link: string) {
  const [, scheme, rest = ''] = /^(\w+):\/\/(.*)$/s.exec(link) ?? [];
  if (scheme === 'rn') void openRootView(rest);
  else if (scheme === 'app') openHostPage('原生页面', element('p', { class: 'note' }, `这里是宿主应用的页面：${rest}`));
  else if (scheme === 'http' || scheme === 'https')
    openHostPage('网页', element('iframe', { src: link, title: '网页' }));
  else openHostPage('无法打开', element('p', { class: 'note' }, `未知的链接：${link}`));
}
