import { Reply } from './reply.ts';

/** Answers a `range` header such as "bytes=0-99", "bytes=100-" or "bytes=-100", by which players seek in a film. */
export function partOf({ bytes, type }: { bytes: Buffer; type: string }, range?: string) {
  const headers = { 'accept-ranges': 'bytes', 'cache-control': 'max-age=600' };
  const [, first, last] = range?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (!first && !last) return new Reply(bytes, type, 200, headers);
  const start = first ? Number(first) : Math.max(0, bytes.length - Number(last));
  const end = first && last ? Math.min(Number(last), bytes.length - 1) : bytes.length - 1;
  if (start > end) return new Reply('', 'text/plain', 416, { 'content-range': `bytes */${bytes.length}` });
  const part = { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` };
  return new Reply(bytes.subarray(start, end + 1), type, 206, part);
}
