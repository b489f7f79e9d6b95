/** What each line of a text holds on paper, with `width` signs to a line; a line break stays at its end. */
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

/** A text as it goes on from page to page, each with room for so many lines; an empty one has its page, too. */
export function textOnPages(text: string, width: number, room: number): string[] {
  const lines = linesOf(text, width);
  return Array.from({ length: Math.ceil(lines.length / room) }, (_, page) =>
    lines.slice(page * room, (page + 1) * room).join(''),
  );
}
