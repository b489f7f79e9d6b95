/** Whether a screen reader finds the controls inside a button. */
export const reachesNestedControls = true;
