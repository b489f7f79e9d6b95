import type { Page, Request } from '@playwright/test';

/** What takes longer, in ms, such as a film or a file that nobody reads any more, isn't waited for. */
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
    /** The path that was asked first, where it has been asked again. */
    repeated: () => (paths.indexOf(paths[0] ?? '', 1) > 0 ? paths[0] : undefined),
    /** Those of the page before don't count any more. */
    forget() {
      open.clear();
      paths = [];
      last = performance.now();
    },
  };
}

/** Whom it is about doesn't matter. A relayed request names another one inside it. */
const pathOf = (request: Request) =>
  [new URL(request.url()).pathname, /"url":"([^"?]*)/.exec(request.postData() ?? '')?.[1]]
    .join(' ')
    .replace(/\/\d+(?=[/ ]|$)/g, '/#');

/**
 * Collects what React says of a screen that fails to draw: the user is shown an error block, which is no blank page. Where
 * the platform is whole, it's an error, too, when something is refused or isn't there.
 */
export function watchErrors(page: Page, isWhole: boolean) {
  const errors: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error' && /^\w*Error: /.test(message.text())) errors.push(message.text());
  });
  page.on('response', (response) => {
    if (isWhole && response.status() >= 400) errors.push(`${response.status()} ${response.url()}`);
  });
  return errors;
}
