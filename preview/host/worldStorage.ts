/** A `localStorage` for one world. Its keys begin with the world's name, so that worlds in other tabs don't share data. */
export function worldStorage(world: string): Storage {
  const prefix = `${encodeURIComponent(world)}/`;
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
