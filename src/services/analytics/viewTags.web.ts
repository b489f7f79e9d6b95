const tags = new WeakMap<Element, number>();
let last = 0;

/** Elements in a browser have no tags, so each gets one when this is first called for it. */
export function viewTag(view: unknown) {
  if (!(view instanceof Element)) return undefined;
  const tag = tags.get(view) ?? ++last;
  tags.set(view, tag);
  return tag;
}

/** The tag of the root view whose container this is. The browser's host writes it into the element. */
export const containerTag = (view: unknown) =>
  view instanceof Element ? Number(view.getAttribute('data-root-tag')) : undefined;
