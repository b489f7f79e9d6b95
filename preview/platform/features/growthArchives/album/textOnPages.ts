/** Splits a text into lines of at most `width` characters on paper. A line break stays at the end of its line. */
export function linesOf(text: string, width: number): string[] {
  const lines = [''];
  let used = 0;
  for (const sign of text) {
    const space = sign < '\u0100' ? 0.6 : 1;
    if (used + space > width || lines.at(-1)?.endsWith('\n')) {
      lines.push('');
      used = 0;
    }
    lines.push(lines.pop() + sign);
    used += space;
  }
  return lines;
}

/** Splits a text into pages of `room` lines each. An empty text has one page, too. */
export function textOnPages(text: string, width: number, room: number): string[] {
  const lines = linesOf(text, width);
  return Array.from({ length: Math.ceil(lines.length / room) }, (_, page) =>
    lines.slice(page * room, (page + 1) * room).join(''),
  );
}
