/** VoiceOver takes a button as one thing, whatever lies in it. */
export const reachesInside = false;
