import { deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';

/** A PDF of drawings, each on a page of its own, with the page's number below it. */
export function pdfOf(drawings: string[]) {
  const first = 4; // after the catalogue, the list of pages and the font
  const ids = drawings.map((_, index) => first + index * 3);
  return fileOf([
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${ids.length} /Kids [${ids.map((id) => `${id} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...drawings.flatMap((drawing, index) => pageOf(drawing, `${index + 1} / ${ids.length}`, first + index * 3)),
  ]);
}

function pageOf(drawing: string, number: string, id: number) {
  const { pixels, width, height } = new Resvg(drawing, { fitTo: { mode: 'width', value: 800 } }).render();
  const colours = Buffer.from(pixels.filter((_, index) => index % 4 < 3)); // without alpha, which a PDF's pictures don't have
  const [, x, y] = /width="(\d+)" height="(\d+)"/.exec(drawing) ?? [];
  const drawCommands = `q ${x} 0 0 ${y} 0 0 cm /Drawing Do Q BT /Number 14 Tf ${Number(x) / 2 - 14} 30 Td (${number}) Tj ET`;
  const resources = `<< /XObject << /Drawing ${id + 2} 0 R >> /Font << /Number 3 0 R >> >>`;
  return [
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${x} ${y}] /Resources ${resources} /Contents ${id + 1} 0 R >>`,
    stream('', Buffer.from(drawCommands)),
    stream(
      `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8`,
      colours,
    ),
  ];
}

function stream(attributes: string, bytes: Buffer) {
  const compressed = deflateSync(bytes);
  const head = `<< ${attributes} /Filter /FlateDecode /Length ${compressed.length} >>\nstream\n`;
  return Buffer.concat([Buffer.from(head), compressed, Buffer.from('\nendstream')]);
}

/** A PDF file of these objects: they are numbered from 1, and the table at the end says where each begins. */
function fileOf(objects: (string | Buffer)[]) {
  const parts = [Buffer.from('%PDF-1.4\n')];
  const offsets: number[] = [];
  let length = 9;
  const add = (part: string | Buffer) => {
    const bytes = Buffer.from(part as string);
    parts.push(bytes);
    length += bytes.length;
  };
  for (const [index, object] of objects.entries()) {
    offsets.push(length);
    add(`${index + 1} 0 obj\n`);
    add(object);
    add('\nendobj\n');
  }
  const table = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  const size = objects.length + 1;
  const start = length;
  add(`xref\n0 ${size}\n0000000000 65535 f \n${table}`);
  add(`trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF`);
  return Buffer.concat(parts);
}
