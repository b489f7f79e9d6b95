import type { Moment } from './calendar.ts';

/**
 * Makes HTML from a simple markup. Each line is a paragraph; "## " begins a heading, "- " and "1. " a list item; "![kite]" is a
 * photo of the media host, "**" encloses bold text, and {3} is the date three days after `day`.
 */
export function richText(text: string, mediaUrl: string, day: Moment): string {
  const filled = text
    .trim()
    .replace(/\{(\d+)\}/g, (_, days: string) => weekday(day.add(Number(days), 'day')))
    .replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>');
  const blocks = filled.split('\n').map((line) => {
    const [, mark = '', content = ''] = line.match(/^(## |- |1\. |!)?(.*)$/) ?? [];
    if (mark === '!') return `<img src="${mediaUrl}/production/photos/${content.slice(1, -1)}.jpg">`;
    const tag = { '## ': 'h2', '- ': 'ul', '1. ': 'ol' }[mark] ?? 'p';
    return tag.endsWith('l') ? `<${tag}><li><p>${content}</p></li></${tag}>` : `<${tag}>${content}</${tag}>`;
  });
  return blocks.join('').replace(/<\/ul><ul>|<\/ol><ol>/g, '');
}

const weekday = (day: Moment) => `${day.format('M月D日')}（周${'日一二三四五六'[day.day()]}）`;
