/** Phones need nothing here; the browser's twin fills in what it lacks. */
export {};
