/** In the browser the address belongs to the page that holds the root views. */
export const linking = undefined;
