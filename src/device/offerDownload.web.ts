/** Downloads a blob: a browser has no photo album and no share sheet. */
export function offerDownload(uri: string) {
  const [address = '', name = ''] = uri.split('#');
  const link = document.createElement('a');
  link.href = address;
  link.download = decodeURIComponent(name);
  link.click();
}
