/** In the browser the address belongs to the page around the root views, so navigation doesn't use it. */
export const linking = undefined;
