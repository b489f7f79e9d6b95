import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { WebViewHandle } from '#/device/webViewTypes';
import { isRenewed } from '#/services/requestClient';
import { signedIn } from '#/services/serviceAddresses';
import { userStore } from '#/store/userStore';
import { isOwnPage } from '#/utils/origin';

/** How a page wants to learn who is signed in: in a cookie, in a header, or in its address and a cookie. */
export type LoginWay = 'cookie' | 'header' | 'address';

/** How often the host is asked while a page is in use, in ms. */
const ASK_AGAIN = 5000;

/**
 * The user's login, handed to a page of the mobile site when it opens, and again when the host has renewed it: what was typed
 * there could never be sent with the old one. A page that gets it in a header alone, as a signature pad, is opened anew.
 */
export function usePageLogin(
  link: string,
  way: LoginWay | undefined,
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
    /** For each document that has loaded: the one before may have had the renewed login. */
    renew,
    /** For each touch. Nothing else tells of a renewal while the page has the user. */
    askHost() {
      if (!way || performance.now() - asked.current < ASK_AGAIN) return;
      asked.current = performance.now();
      void isRenewed(login);
    },
    /** Returns whether a page that was refused has to be asked for again. */
    isRenewed: async () => way !== undefined && isRenewed(login),
  };
}

function sourceWith(login: string, uri: string, way?: LoginWay): { uri: string; headers: Record<string, string> } {
  if (way === undefined) return { uri, headers: {} };
  if (way === 'header') return { uri, headers: { token: login } };
  const headers = { Cookie: `Authorization = ${login};` };
  return { uri: way === 'cookie' ? uri : signedIn(uri, login), headers };
}
