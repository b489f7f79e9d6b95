/** What is written of a page that has the fields of `empty`. The platform gives empty texts for what isn't. */
export const written = <Page extends object>(stored: object | undefined, empty: Page) =>
  Object.fromEntries(Object.entries(stored ?? {}).filter(([name, value]) => name in empty && value)) as Partial<Page>;
