/** The number (tag) by which the host knows a view. A native event contains only this number, not the view. */
export const viewTag = (view: unknown) =>
  typeof view === 'number' ? view : (view as { __nativeTag?: number } | null | undefined)?.__nativeTag;

/** The tag of the root view whose container this is. On phones a container has a tag like any other view. */
export const containerTag = viewTag;
