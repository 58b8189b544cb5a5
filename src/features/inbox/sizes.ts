export const EMOJI_CHIP_SIZE = 44;
export const UPDATE_TILE_SIZE = 160;
