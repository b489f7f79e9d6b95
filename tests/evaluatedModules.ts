import type { Page } from '@playwright/test';

type Factory = (...args: unknown[]) => unknown;
type Define = (factory: Factory, ...rest: unknown[]) => void;

/** Collects in `window.evaluated` the function of each module that the page evaluates. */
export const watchModules = (page: Page) =>
  page.addInitScript(() => {
    const evaluated: Factory[] = [];
    Object.assign(window, { evaluated });
    // Metro defines each module with `__d(factory)`, and calls the factory to evaluate the module.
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
