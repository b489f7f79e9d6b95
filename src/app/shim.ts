/** Phones need no shim; `shim.web.ts` adds what browsers lack. */
export {};
