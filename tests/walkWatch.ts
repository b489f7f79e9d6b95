import type { Page, Request } from '@playwright/test';

/** In ms. Requests that take longer aren't waited for, such as a video or a file that nobody reads any more. */
const LONGEST = 5000;

/** Tells whether nothing has been loading for a while, and what the platform was asked. */
export function watchRequests(page: Page) {
  const open = new Map<Request, number>();
  let paths: string[] = [];
  let last = 0;
  page.on('request', (request) => {
    last = performance.now();
    open.set(request, last);
    if (request.headers().authorization) paths.push(pathOf(request));
  });
  for (const event of ['requestfinished', 'requestfailed'] as const)
    page.on(event as 'requestfinished', (request) => {
      if (open.delete(request)) last = performance.now();
    });
  return {
    areDone() {
      const now = performance.now();
      return now - last > 250 && [...open.values()].every((since) => now - since > LONGEST);
    },
    /** The paths that were asked more than once. */
    repeated: () => paths.filter((path, place) => paths.indexOf(path) < place),
    /** Forgets the requests of the page before. */
    forget() {
      open.clear();
      paths = [];
      last = performance.now();
    },
  };
}

/** The path without ids. `girdType` tells quick links from banners; a relayed request has its path in the body. */
function pathOf(request: Request) {
  const { pathname, searchParams } = new URL(request.url());
  const relayed = /"url":"([^"?]*)/.exec(request.postData() ?? '')?.[1];
  return [relayed ?? pathname, searchParams.get('girdType')].join(' ').replace(/\/\d+(?=[/ ]|$)/g, '/#');
}

/**
 * Collects React's errors about screens that can't be rendered: they show an error message, so they aren't blank. With
 * `isUsual`, responses with an error status count, too.
 */
export function watchErrors(page: Page, isUsual: boolean) {
  const errors: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error' && /^\w*Error: /.test(message.text())) errors.push(message.text());
  });
  page.on('response', (response) => {
    if (isUsual && response.status() >= 400) errors.push(`${response.status()} ${response.url()}`);
  });
  return errors;
}
