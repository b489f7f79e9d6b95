import type { PlatformRequest } from './core/request.ts';

/** Lists a crash report with its content in readable form; of attachments only the size. */
export function crashReport(request: PlatformRequest, bytes: Buffer) {
  request.body = itemsOf(bytes);
}

/** A report begins with a header line. Then follows, for each item, a line of JSON about it and the item itself. */
function itemsOf(bytes: Buffer) {
  const items: unknown[] = [];
  let at = endOfLine(bytes, 0) + 1;
  while (at < bytes.length) {
    const headerEnd = endOfLine(bytes, at);
    const { type, filename, length } = JSON.parse(bytes.toString('utf8', at, headerEnd));
    const start = headerEnd + 1;
    const end = length === undefined ? endOfLine(bytes, start) : start + length;
    const isText = type !== 'attachment' && end > start;
    items.push({
      type,
      ...(isText ? JSON.parse(bytes.toString('utf8', start, end)) : { filename, size: end - start }),
    });
    at = end + 1;
  }
  return items;
}

function endOfLine(bytes: Buffer, from: number) {
  const end = bytes.indexOf('\n', from);
  return end < 0 ? bytes.length : end;
}
