/** The number by which the host knows a view. A native event names its view by that number alone. */
export const viewTag = (view: unknown) =>
  typeof view === 'number' ? view : (view as { __nativeTag?: number } | null | undefined)?.__nativeTag;

/** The number of the root view whose container this is: on phones a container is numbered like any other view. */
export const containerTag = viewTag;
