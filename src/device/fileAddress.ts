/** The host's pickers give bare paths, the system's own modules want addresses. */
export function fileAddress(path: string) {
  return /^\w+:/.test(path) ? path : `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;
}
