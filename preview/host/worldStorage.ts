/** A `localStorage` for one world. Its keys begin with the world's name, so that worlds in other tabs don't share data. */
export function worldStorage(world: string): Storage {
  const own = `${encodeURIComponent(world)}/`;
  const store = window.localStorage;
  const keys = () =>
    Object.keys(store)
      .filter((key) => key.startsWith(own))
      .map((key) => key.slice(own.length));
  return {
    getItem: (key) => store.getItem(own + key),
    setItem: (key, value) => store.setItem(own + key, value),
    removeItem: (key) => store.removeItem(own + key),
    key: (index) => keys()[index] ?? null,
    clear: () => {
      for (const key of keys()) store.removeItem(own + key);
    },
    get length() {
      return keys().length;
    },
  };
}
