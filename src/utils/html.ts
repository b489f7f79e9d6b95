type Value = string | number | null | undefined | Html | readonly Value[];

/**
 * Builds HTML. Escapes every value, so that a name or a remark stays plain text. Inserts only `Html`, and lists of it, without
 * escaping. Put quotes around the values of attributes, and check addresses from outside by `isUrl`.
 */
export function html(strings: TemplateStringsArray, ...values: Value[]) {
  return new Html(String.raw({ raw: strings }, ...values.map(toMarkup)));
}

/** HTML that is safe to show; `String(…)` returns its text. Only `html` and `cleanHtml` may construct it. */
export class Html {
  private readonly markup: string;

  constructor(markup: string) {
    this.markup = markup;
  }

  toString() {
    return this.markup;
  }
}

function toMarkup(value: Value): string {
  if (value instanceof Html) return String(value);
  if (Array.isArray(value)) return value.map(toMarkup).join('');
  return String(value ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}
