import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { WebViewHandle } from '#/device/webViewTypes';
import { isRenewed } from '#/services/requestClient';
import { withLogin } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { isOwnPage } from '#/utils/origin';

/** How a page gets the user's login: in a cookie, in a header, or in its address and a cookie. */
export type LoginMethod = 'cookie' | 'header' | 'address';

/** How often the host is asked while a page is in use, in ms. */
const ASK_INTERVAL = 5000;

/**
 * Gives the user's login to a page of the mobile site when the page opens, and again when the host has renewed the login:
 * otherwise the user's input there could never be sent. A page that gets the login only in a header, such as a signature pad,
 * is reloaded.
 */
export function usePageLogin(
  link: string,
  method: LoginMethod | undefined,
  page: RefObject<WebViewHandle | null>,
  reopen: () => void,
) {
  const [login] = useState(() => userStore.getState().Authorization);
  const [source] = useState(() => (isOwnPage(link) ? sourceWith(login, link, method) : { uri: link }));
  const askedAt = useRef(Number.NEGATIVE_INFINITY);

  const renew = () => {
    const { Authorization } = userStore.getState();
    if (!method || Authorization === login) return;
    if (method === 'header') reopen();
    else page.current?.keepCookie(`Authorization=${Authorization}`);
  };
  const currentLogin = userStore((user) => user.Authorization);
  const onLoginChange = useEffectEvent(renew);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for each login
  useEffect(() => onLoginChange(), [currentLogin]);

  return {
    source,
    /** Call it for each document that has loaded: a renewed login may have reached only the document before. */
    renew,
    /** Call it at each touch of the page: nothing else tells the app of a renewed login while the user is on the page. */
    askHost() {
      if (!method || performance.now() - askedAt.current < ASK_INTERVAL) return;
      askedAt.current = performance.now();
      void isRenewed(login);
    },
    /** Returns whether a refused page should be loaded again, because the login was renewed. */
    isRenewed: async () => method !== undefined && isRenewed(login),
  };
}

function sourceWith(
  login: string,
  uri: string,
  method?: LoginMethod,
): { uri: string; headers: Record<string, string> } {
  if (method === undefined) return { uri, headers: {} };
  if (method === 'header') return { uri, headers: { token: login } };
  const headers = { Cookie: `Authorization = ${login};` };
  return { uri: method === 'cookie' ? uri : withLogin(uri, login), headers };
}
