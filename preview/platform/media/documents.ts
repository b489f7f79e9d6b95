/*
 * Makes sample files on request and keeps them in memory. The extension selects a kind, whose
 * `make` turns the name into bytes: a PDF from pages drawn as SVG, or a Word file from three XML
 * parts in a zip. An extension without a kind gives undefined.
 */
import { escapeHtml } from '../site/escapeHtml.ts';
import { emoji, svg } from './drawings.ts';
import { pdfOf } from './pdf.ts';
import { zipOf } from './zip.ts';

/**
 * Keyed by name and extension. A repeated request gets the same Buffer object, so callers must not
 * change its bytes.
 */
const documents = new Map<string, Buffer>();

/** A sample document for any name. Its first line is the name: "家长会通知.pdf" begins with "家长会通知". */
export function documentAt(name: string, extension: string): { bytes: Buffer; type: string } | undefined {
  const kind = kinds[extension];
  if (!kind) return undefined;
  const bytes = documents.get(`${name}.${extension}`) ?? kind.make(name);
  documents.set(`${name}.${extension}`, bytes);
  return { bytes, type: kind.type };
}

const kinds: Record<string, { type: string; make: (name: string) => Buffer }> = {
  pdf: { type: 'application/pdf', make: (name) => pdfOf(pagesOf(name)) },
  docx: { type: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document', make: wordFileOf },
};

const paragraphs = [
  '各位家长：',
  '新学期的活动安排如下，请留出时间陪孩子一起参加。',
  '每周一上午，升旗仪式；每周三下午，户外观察与自然笔记。',
  '每月最后一个周五，开放半日活动，欢迎家长入园。',
  '如有疑问，请与本班老师联系。',
];

/** The text of a contract that was signed before the world began. */
const clauses = ['甲方：阳光幼儿园', '乙方：示例科技有限公司', '双方按订单履行各自的义务。', '本合同已由双方签署。'];

/**
 * A name containing "合同" gives one page with the clauses; "家长会通知" gives three.
 */
const pagesOf = (name: string) =>
  name.includes('合同')
    ? [page([name, ...clauses], 'scroll')]
    : [page([name], 'sunflower'), page(paragraphs), page(['附：活动剪影'], 'artist-palette')];

/** One A4 page. */
function page(paragraphs: string[], thing?: string) {
  // Cuts paragraphs into lines of 20 characters, as SVG text doesn't wrap by itself: 27 characters
  // become 20 and 7. The flag `u` keeps a surrogate pair whole. An empty paragraph gives no line.
  const lines = paragraphs.flatMap((paragraph) => paragraph.match(/.{1,20}/gu) ?? []);
  // Escaping follows the cutting, so an entity can't be split. Ten lines, the last at 460, fit
  // above a picture, which starts at 480.
  const texts = lines.map((line, index) => `<text x="56" y="${100 + index * 40}">${escapeHtml(line)}</text>`);
  const picture = thing && `<g transform="translate(170 480) scale(8)">${emoji(thing)}</g>`;
  return svg(
    595,
    842,
    `<rect width="595" height="842" fill="#fff"/><g font-family="Noto Sans CJK SC" font-size="24">${texts.join('')}</g>${picture ?? ''}`,
  );
}

function wordFileOf(name: string) {
  const open = 'http://schemas.openxmlformats.org';
  const lines = [name, ...paragraphs].map((line) => `<w:p><w:r><w:t>${escapeHtml(line)}</w:t></w:r></w:p>`);
  // The path word/document.xml stands in the content types, in the relationship and as the entry's
  // name; all three must agree, or Word can't find the text.
  return zipOf({
    '[Content_Types].xml': `<Types xmlns="${open}/package/2006/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/word/document.xml" ContentType="application/vnd.openxmlformats-officedocument.wordprocessingml.document.main+xml"/></Types>`,
    '_rels/.rels': `<Relationships xmlns="${open}/package/2006/relationships"><Relationship Id="r1" Type="${open}/officeDocument/2006/relationships/officeDocument" Target="word/document.xml"/></Relationships>`,
    'word/document.xml': `<w:document xmlns:w="${open}/wordprocessingml/2006/main"><w:body>${lines.join('')}</w:body></w:document>`,
  });
}
