import html2canvas from 'html2canvas-pro';

export async function screenshot() {
  const canvas = await html2canvas(document.body, { logging: false });
  const picture = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.5));
  return picture && new Uint8Array(await picture.arrayBuffer());
}
