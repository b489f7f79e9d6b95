const entities: [RegExp, string][] = [
  [/&nbsp;/g, ' '],
  [/&amp;/g, '&'],
  [/&lt;/g, '<'],
  [/&gt;/g, '>'],
  [/&quot;/g, '"'],
  [/&#39;/g, "'"],
];

/** The plain text of a string that may be HTML, on one line, shortened to `longest` characters. */
export function extractTextFromHTML(content?: string | null, longest = 200) {
  const words = entities
    .reduce(
      (text, [entity, character]) => text.replace(entity, character),
      (content ?? '').replace(/<[/!a-z][^>]*>/gi, ''),
    )
    .replace(/\s+/g, ' ')
    .trim();
  return words.length > longest ? `${words.slice(0, longest)}...` : words;
}
