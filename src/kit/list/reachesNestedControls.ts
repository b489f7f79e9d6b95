/** Whether a screen reader finds the controls that lie in a button. */
export const reachesNestedControls = true;
