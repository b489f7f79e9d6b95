import type { Ref } from 'react';

export type WebViewHandle = {
  /** Reaches the page that `source` names, never one that it has moved on to. */
  post(text: string): void;
  /** Gives that page a cookie, such as "name=value", which goes with it. */
  keepCookie(cookie: string): void;
};

/** How far a page is scrolled, in its own units, which are those of the screen. */
export type PageScroll = { contentHeight: number; viewportHeight: number; offsetY: number };

export type WebViewProps = {
  /**
   * A page by its address, or HTML from outside, of which nothing runs but the `script` given with it, and whose links open
   * outside of the app.
   */
  source: { uri: string; headers?: Record<string, string> } | { html: string; script?: string };
  /**
   * Hears the page that is shown now: `origin` tells whose it is ("null" for HTML). One with an address posts
   * `{"hasInput":true}` besides, whenever the user enters something, and `{"isTouched":true}` at each touch.
   */
  onMessage?: (text: string, origin: string) => void;
  onLoad?: () => void;
  /** The page could not be reached, or its server answered with an error, whose status this is. */
  onFail?: (status?: number) => void;
  /** The phone has ended the page to win memory. Without this it has failed, or opens anew where nobody hears of failures. */
  onGone?: () => void;
  /** Hears each step of the scrolling, in a browser of HTML alone. */
  onScroll?: (scroll: PageScroll) => void;
  /** Keeps what it has loaded, and its cookies, for the next time. */
  cached?: boolean;
  /** The page is a text editor: the keyboard opens without a tap, and no bar stands above it. */
  isEditor?: boolean;
  /** The page is shown in its full height: a swipe on it scrolls the screen that it lies in. */
  isWhole?: boolean;
  ref?: Ref<WebViewHandle>;
};
