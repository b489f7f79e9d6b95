import { crc32 } from 'node:zlib';

/** Makes an uncompressed ZIP file of texts, each under its name. Office files are ZIP files. */
export function zipOf(files: Record<string, string>) {
  const entries: Buffer[] = [];
  const list: Buffer[] = [];
  let offset = 0;
  for (const [name, text] of Object.entries(files)) {
    const bytes = Buffer.from(text);
    const header = numbers(
      [20, 2],
      [0, 2],
      [0, 2],
      [0, 4],
      [crc32(bytes), 4],
      [bytes.length, 4],
      [bytes.length, 4],
      [name.length, 2],
      [0, 2],
    );
    const entry = Buffer.concat([Buffer.from('PK\x03\x04'), header, Buffer.from(name), bytes]);
    entries.push(entry);
    list.push(
      Buffer.from('PK\x01\x02'),
      numbers([20, 2]),
      header,
      numbers([0, 6], [0, 4], [offset, 4]),
      Buffer.from(name),
    );
    offset += entry.length;
  }
  const table = Buffer.concat(list);
  const count = entries.length;
  const end = numbers([0, 4], [count, 2], [count, 2], [table.length, 4], [offset, 4], [0, 2]);
  return Buffer.concat([...entries, table, Buffer.from('PK\x05\x06'), end]);
}

/** Writes numbers as bytes, each in its own length. */
const numbers = (...all: [value: number, length: number][]) =>
  Buffer.concat(
    all.map(([value, length]) => {
      const bytes = Buffer.alloc(length);
      bytes.writeUIntLE(value, 0, length);
      return bytes;
    }),
  );
