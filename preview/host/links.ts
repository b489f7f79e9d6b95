import { element } from './dom.ts';
import { openRecorder } from './recorder.ts';
import { openHostPage, openRootView } from './rootViews.ts';

/** Opens a link in the host, whether it comes from the screens or the user. */
export function openLink(link: string) {
  const [, scheme, rest = ''] = /^(\w+):\/\/(.*)$/s.exec(link) ?? [];
  if (scheme === 'rn') void openRootView(rest);
  else if (scheme === 'app') openNativePage(rest);
  else if (scheme === 'http' || scheme === 'https') openWebAddress(link);
  else openHostPage('无法打开', element('p', { class: 'note' }, `未知的链接：${link}`));
}

function openNativePage(link: string) {
  if (!openRecorder(link)) openHostPage('原生页面', element('p', { class: 'note' }, `这里是宿主应用的页面：${link}`));
}

function openWebAddress(link: string) {
  const { pathname, search } = new URL(link);
  // The app has its own member centre, which opens instead of the site's.
  if (pathname.endsWith('/member')) void openRootView(`MemberStack?initialRoute=MemberCenter&${search.slice(1)}`);
  else openHostPage('网页', element('iframe', { src: addToken(link), title: '网页' }));
}

/** Adds the user's token to addresses of the brand's own site, which signs the user in there. */
function addToken(link: string) {
  const { account, settings } = window.boot;
  if (!link.startsWith(`${settings.siteProd}/`)) return link;
  const address = new URL(link);
  address.searchParams.set('authorization', account.deviceInfo.Authorization);
  return address.href;
}
