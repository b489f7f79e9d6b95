const tags = new WeakMap<Element, number>();
let last = 0;

/** A browser's elements have no numbers, so each gets one when it is first asked for. */
export function viewTag(view: unknown) {
  if (!(view instanceof Element)) return undefined;
  const tag = tags.get(view) ?? ++last;
  tags.set(view, tag);
  return tag;
}

/** The number of the root view whose container this is; the host writes it there. */
export const containerTag = (view: unknown) =>
  view instanceof Element ? Number(view.getAttribute('data-root-tag')) : undefined;
