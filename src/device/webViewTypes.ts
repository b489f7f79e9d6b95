import type { Ref } from 'react';

export type WebViewHandle = {
  /** Sends a message to the page that `source` names, not to a page of another site that was opened from it. */
  post(text: string): void;
  /** Gives that page a cookie, such as "name=value", for as long as the page is open. */
  keepCookie(cookie: string): void;
};

/** The scroll position of a page, in the units of the screen. */
export type PageScroll = { contentHeight: number; viewportHeight: number; offsetY: number };

export type WebViewProps = {
  /**
   * A page by its address, or HTML from outside. In the HTML only the given `script` runs, and its links open outside of the
   * app.
   */
  source: { uri: string; headers?: Record<string, string> } | { html: string; script?: string };
  /**
   * Called with each message of the page that is shown now; `origin` tells from which site it is ("null" for HTML). A page with
   * an address also sends `{"hasInput":true}` whenever the user enters something, and `{"isTouched":true}` at each touch.
   */
  onMessage?: (text: string, origin: string) => void;
  onLoad?: () => void;
  /** Called when the page couldn't be reached, or when its server answered with an error, then with the HTTP status. */
  onFail?: (status?: number) => void;
  /**
   * Called when the system has ended the page to free memory. Without `onGone`, `onFail` is called; without both, the page is
   * opened again.
   */
  onGone?: () => void;
  /** Called at each step of scrolling; in a browser only for HTML. */
  onScroll?: (scroll: PageScroll) => void;
  /** Keeps the page's cache and cookies for the next time. */
  cached?: boolean;
  /** The page is a text editor: the keyboard opens without a tap, and has no bar above it. */
  isEditor?: boolean;
  /** The page is shown in its full height: a swipe on it scrolls the screen around it. */
  hasFullHeight?: boolean;
  ref?: Ref<WebViewHandle>;
};
