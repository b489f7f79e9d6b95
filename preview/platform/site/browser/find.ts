/** Finds an element that certainly exists on the page. */
export const find = <E extends HTMLElement>(selector: string) => document.querySelector(selector) as E;
