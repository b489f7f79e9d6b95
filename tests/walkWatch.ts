import type { Page, Request } from '@playwright/test';

/** What takes longer, in ms, such as a film or a file that nobody reads any more, isn't waited for. */
const LONGEST = 5000;

/** Tells whether nothing has been loading for a while. */
export function watchRequests(page: Page) {
  const open = new Map<Request, number>();
  let last = 0;
  page.on('request', (request) => {
    last = performance.now();
    open.set(request, last);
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
    /** Those of the page before don't count any more. */
    forget() {
      open.clear();
      last = performance.now();
    },
  };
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
