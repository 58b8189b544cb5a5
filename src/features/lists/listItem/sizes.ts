/** Height of the card that people see. */
export const LIST_ITEM_HEIGHT = 60;
export const LIST_ITEM_CIRCLE_SIZE = 28;
/** Height that a row takes in a list: the card and the gap to the next one. */
export const DRAGGABLE_LIST_ITEM_HEIGHT = 68;
/** The space at the left edge of a section's header. */
export const LIST_ITEM_SPACER_WIDTH = 4;
