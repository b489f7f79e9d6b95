import { svg } from './drawings.ts';

const size = 300;
/** Where each part of the seal begins, and how wide it is. */
const parts: Record<string, [from: number, width: number]> = {
  seal: [0, size],
  sealLeft: [0, size / 2],
  sealRight: [size / 2, size / 2],
};

/** The round red seal of a company, or one half of it. */
export function sealSvg(part: string) {
  const [from = 0, width = size] = parts[part] ?? [];
  const letters = [...'示例科技有限公司'].map(
    (letter, place) => `<text transform="rotate(${(place - 3.5) * 29} 150 150)" x="150" y="58">${letter}</text>`,
  );
  return svg(
    width,
    size,
    `<g transform="translate(${-from} 0)" fill="#e02020" font-family="Noto Sans CJK SC, sans-serif" font-size="34" text-anchor="middle">
<circle cx="150" cy="150" r="142" fill="none" stroke="#e02020" stroke-width="8"/>
<path d="M150 100l12 35h37l-30 22 11 35-30-21-30 21 11-35-30-22h37z"/>${letters.join('')}
<text x="150" y="240" font-size="28">合同专用章</text></g>`,
  );
}
