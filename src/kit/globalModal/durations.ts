/** The overlay's fade, and that of an entry that leaves the queue. */
export const MODAL_ANIM_DURATION = 250;
/** The fade of one content. */
export const CHILD_ANIM_DURATION = 200;
/** The change of the card's size. */
export const LAYOUT_ANIM_DURATION = 250;
