/**
 * Turns a path into a "file:" address: the host's pickers return paths, but native modules expect addresses. Android refuses
 * brackets in them.
 */
export function fileAddress(path: string) {
  if (/^\w+:/.test(path)) return path.replace(/[[\]]/g, encodeURIComponent);
  return `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;
}
