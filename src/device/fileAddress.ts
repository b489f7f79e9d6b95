/** The host's pickers give bare paths, the system's own modules want addresses, in which Android bears no bracket. */
export function fileAddress(path: string) {
  if (/^\w+:/.test(path)) return path.replace(/[[\]]/g, encodeURIComponent);
  return `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;
}
