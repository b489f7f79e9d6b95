/**
 * For buttons that are only shown while a field has the focus: in a browser a press takes the focus away, and the button would
 * disappear before its `onPress` is called.
 */
export const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };
