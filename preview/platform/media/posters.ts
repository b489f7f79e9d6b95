import { emoji, svg } from './drawings.ts';

const posters = {
  water: {
    thing: 'droplet',
    title: '智慧饮水机',
    lines: ['每一杯水都有记录', '老师随时了解全班的饮水情况', '本园尚未开通'],
    colors: ['#DDF6F1', '#FFFFFF'],
  },
  'child-water': {
    thing: 'cup-with-straw',
    title: '宝贝今天喝水了吗？',
    lines: ['每天喝了几次、喝了多少', '在这里一目了然', '本园尚未开通智慧饮水机'],
    colors: ['#DDF0FF', '#FFFFFF'],
  },
  transfer: {
    thing: 'money-with-wings',
    title: '转账成功',
    lines: ['金额、时间和收款方都要看得清', '收款方：栖果智校', '转账时间：2026-11-30 10:00'],
    colors: ['#FFF3DD', '#FFFFFF'],
  },
} as const;

/** A picture as high as a page: it advertises a service that the school doesn't have, or shows a page of another app. */
export function posterSvg(name: string) {
  if (!(name in posters)) return undefined;
  const { thing, title, lines, colors } = posters[name as keyof typeof posters];
  const text = (words: string, y: number, size: number, color: string) =>
    `<text x="375" y="${y}" fill="${color}" font-family="Noto Sans CJK SC, sans-serif" font-size="${size}" text-anchor="middle">${words}</text>`;
  return svg(
    750,
    1408,
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${colors[0]}"/><stop offset="1" stop-color="${colors[1]}"/></linearGradient></defs>
<rect width="750" height="1408" fill="url(#sky)"/><circle cx="375" cy="420" r="190" fill="#fff"/>
<g transform="translate(247 292) scale(8)">${emoji(thing) ?? ''}</g>${text(title, 740, 52, '#1D2129')}
${lines.map((line, index) => text(line, 830 + index * 56, 32, '#4E5969')).join('')}`,
  );
}
