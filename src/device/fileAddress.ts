/** Turns a path into a "file:" address: the host's pickers return paths, but native modules expect addresses. */
export function fileAddress(path: string) {
  // Workaround: on Android, expo-file-system refuses an address with brackets. Remove it when its `JavaFile` no longer uses
  // `java.net.URI`.
  if (/^\w+:/.test(path)) return path.replace(/[[\]]/g, encodeURIComponent);
  return `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;
}
