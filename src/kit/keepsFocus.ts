/**
 * For buttons that stand beside a field while it has the focus: in a browser a press would take the focus away, and the
 * button with it before it is heard.
 */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
