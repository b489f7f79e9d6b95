/** The fields of `empty` for which `stored` has a value. For the others the platform sends empty strings. */
export const filledFields = <Page extends object>(stored: object | undefined, empty: Page) =>
  Object.fromEntries(Object.entries(stored ?? {}).filter(([name, value]) => name in empty && value)) as Partial<Page>;
