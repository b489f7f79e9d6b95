type Value = string | number | null | undefined | Html | readonly Value[];

/**
 * Builds markup: every value is escaped, so that a name or a remark stays text wherever it is put. Markup made here, or
 * by `cleanHtml`, and lists of it go in as they are. Attributes need their quotes, and an address from outside `isUrl`.
 */
export function html(strings: TemplateStringsArray, ...values: Value[]) {
  return new Html(String.raw({ raw: strings }, ...values.map(toMarkup)));
}

/** Markup that is safe to show; `String(…)` gives its text. Only its makers construct it. */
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
  return String(value ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
