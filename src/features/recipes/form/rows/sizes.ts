/** An ingredient's row, and the name of a category in its editor. */
export const CATEGORY_ITEM_INPUT_HEIGHT = 45;
/** Room for "1 1/2". */
export const QUANTITY_WIDTH = 64;
/** Room for "cups", so that the ingredients stand in line. */
export const UNIT_WIDTH = 76;
export const switchDimensions = { height: 36, width: 112 };
export const LONG_PRESS_TO_DRAG_MS = 600;
