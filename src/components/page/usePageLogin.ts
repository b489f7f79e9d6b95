import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { WebViewHandle } from '#/device/webViewTypes';
import { isRenewed } from '#/services/requestClient';
import { withLogin } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { isOwnPage } from '#/utils/origin';

/** How a page wants to learn who is signed in: in a cookie, in a header, or in its address and a cookie. */
export type LoginMethod = 'cookie' | 'header' | 'address';

/** How often the host is asked while a page is in use, in ms. */
const ASK_AGAIN = 5000;

/**
 * Gives the user's login to a page of the mobile site when the page opens, and again when the host has renewed the login:
 * otherwise the user's input there could never be sent. A page that gets the login only in a header, such as a signature pad,
 * is reloaded.
 */
export function usePageLogin(
  link: string,
  way: LoginMethod | undefined,
  page: RefObject<WebViewHandle | null>,
  openAnew: () => void,
) {
  const [login] = useState(() => userStore.getState().Authorization);
  const [source] = useState(() => (isOwnPage(link) ? sourceWith(login, link, way) : { uri: link }));
  const asked = useRef(Number.NEGATIVE_INFINITY);

  const renew = () => {
    const { Authorization } = userStore.getState();
    if (!way || Authorization === login) return;
    if (way === 'header') openAnew();
    else page.current?.keepCookie(`Authorization=${Authorization}`);
  };
  const known = userStore((user) => user.Authorization);
  const hearHost = useEffectEvent(renew);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for each login
  useEffect(() => hearHost(), [known]);

  return {
    source,
    /** Call it for each document that has loaded: a renewed login may have reached only the document before. */
    renew,
    /** Call it at each touch of the page: nothing else tells the app of a renewed login while the user is on the page. */
    askHost() {
      if (!way || performance.now() - asked.current < ASK_AGAIN) return;
      asked.current = performance.now();
      void isRenewed(login);
    },
    /** Returns whether a refused page should be loaded again, because the login was renewed. */
    isRenewed: async () => way !== undefined && isRenewed(login),
  };
}

function sourceWith(login: string, uri: string, way?: LoginMethod): { uri: string; headers: Record<string, string> } {
  if (way === undefined) return { uri, headers: {} };
  if (way === 'header') return { uri, headers: { token: login } };
  const headers = { Cookie: `Authorization = ${login};` };
  return { uri: way === 'cookie' ? uri : withLogin(uri, login), headers };
}
