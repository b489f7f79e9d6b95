export async function screenshot() {
  const { default: html2canvas } = await import('html2canvas-pro');
  const canvas = await html2canvas(document.body, { logging: false });
  const picture = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.5));
  return picture && new Uint8Array(await picture.arrayBuffer());
}
