/** VoiceOver treats a button as one element, and doesn't reach the controls in it. */
export const reachesNestedControls = false;
