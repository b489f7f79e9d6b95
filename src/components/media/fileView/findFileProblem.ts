/** Asks a file's server why the file can't be shown. Undefined if it reports no problem; rejects if it doesn't respond. */
export async function findFileProblem(address: string) {
  const controller = new AbortController();
  // Not a "HEAD" request: a signed address may allow only "GET".
  const request = { headers: { range: 'bytes=0-0' }, credentials: 'omit', signal: controller.signal } as const;
  const { status, headers } = await fetch(address, request);
  controller.abort();
  if (status === 404 || status === 410) return '文件不存在或已被删除';
  if (status === 401 || status === 403) return '没有权限查看此文件，或链接已失效';
  if (status >= 500) return '文件暂时无法打开，请稍后再试';
  if (status === 416 || headers.get('content-length') === '0') return '文件是空的，没有内容';
  return undefined;
}
