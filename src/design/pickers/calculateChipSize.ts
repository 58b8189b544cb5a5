/** The size of a chip before its row has been measured. */
export const DEFAULT_COLOR_CHIP_SIZE = 40;
/** Two rows of seven. */
export const DEFAULT_SWATCHES_LENGTH = 14;

export const calculateChipSize = (gap: number, slots: number, width: number): number =>
  width ? width / (slots / 2) - 2 * gap : DEFAULT_COLOR_CHIP_SIZE;
