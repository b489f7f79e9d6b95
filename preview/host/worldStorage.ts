/** A `localStorage` for one app in one world: its keys begin with both names, so that others don't share its data. */
export function worldStorage(world: string, app: string): Storage {
  const prefix = `${encodeURIComponent(world)}/${app}/`;
  const store = window.localStorage;
  const keys = () =>
    Object.keys(store)
      .filter((key) => key.startsWith(prefix))
      .map((key) => key.slice(prefix.length));
  return {
    getItem: (key) => store.getItem(prefix + key),
    setItem: (key, value) => store.setItem(prefix + key, value),
    removeItem: (key) => store.removeItem(prefix + key),
    key: (index) => keys()[index] ?? null,
    clear: () => {
      for (const key of keys()) store.removeItem(prefix + key);
    },
    get length() {
      return keys().length;
    },
  };
}
