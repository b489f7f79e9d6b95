/** An `XMLHttpRequest`, because `fetch` reports no upload progress. */
export async function putFile(
  uri: string,
  address: string,
  type: string,
  onProgress: (sent: number, total: number) => void,
): Promise<number> {
  const file = await (await fetch(uri)).blob();
  return new Promise((done, fail) => {
    const request = new XMLHttpRequest();
    request.open('PUT', address);
    request.setRequestHeader('Content-Type', type);
    request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
    request.onload = () => done(request.status);
    request.onerror = () => fail(new Error('The connection was lost'));
    request.send(file);
  });
}
