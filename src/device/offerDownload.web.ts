/** A browser has no album and no other apps: a file that the page holds becomes a download. */
export function offerDownload(uri: string) {
  const [address = '', name = ''] = uri.split('#');
  const link = document.createElement('a');
  link.href = address;
  link.download = decodeURIComponent(name);
  link.click();
}
