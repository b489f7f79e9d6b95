import type { Page } from '@playwright/test';

type Factory = (...args: unknown[]) => unknown;
type Define = (factory: Factory, ...rest: unknown[]) => void;

/** Keeps each module that the page evaluates in `window.evaluated`, as the function that holds its code. */
export const watchModules = (page: Page) =>
  page.addInitScript(() => {
    const evaluated: Factory[] = [];
    Object.assign(window, { evaluated });
    // Metro defines its modules through `__d`: each factory that runs is a module evaluated.
    let define: Define;
    Object.defineProperty(window, '__d', {
      get: () => define,
      set: (given: Define) => {
        define = (factory, ...rest) =>
          given(
            (...args) => {
              evaluated.push(factory);
              return factory(...args);
            },
            ...rest,
          );
      },
    });
  });
