/** Splits a text into lines of at most `width` characters on paper. A line break stays at the end of its line. */
export function linesOf(text: string, width: number): string[] {
  const lines = [''];
  let lineWidth = 0;
  for (const character of text) {
    const characterWidth = character < '\u0100' ? 0.6 : 1;
    if (lineWidth + characterWidth > width || lines.at(-1)?.endsWith('\n')) {
      lines.push('');
      lineWidth = 0;
    }
    lines.push(lines.pop() + character);
    lineWidth += characterWidth;
  }
  return lines;
}

/** Splits a text into pages. An empty text has one page, too. */
export function textOnPages(text: string, width: number, linesPerPage: number): string[] {
  const lines = linesOf(text, width);
  return Array.from({ length: Math.ceil(lines.length / linesPerPage) }, (_, page) =>
    lines.slice(page * linesPerPage, (page + 1) * linesPerPage).join(''),
  );
}
