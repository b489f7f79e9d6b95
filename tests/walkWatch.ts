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
    /** The paths that were asked more than once. */
    repeated: () => paths.filter((path, place) => paths.indexOf(path) < place),
    /** Those of the page before don't count any more. */
    forget() {
      open.clear();
      paths = [];
      last = performance.now();
    },
  };
}

/** What is asked, whomever it is about. Tiles of all kinds have one path; a relayed request names another one inside it. */
function pathOf(request: Request) {
  const { pathname, searchParams } = new URL(request.url());
  const relayed = /"url":"([^"?]*)/.exec(request.postData() ?? '')?.[1];
  return [relayed ?? pathname, searchParams.get('girdType')].join(' ').replace(/\/\d+(?=[/ ]|$)/g, '/#');
}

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
