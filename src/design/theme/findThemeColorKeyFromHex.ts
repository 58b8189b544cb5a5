import { palette } from './palette';
import type { ColorName } from './styleInputs';

const names = new Map<string, ColorName>();
for (const name of (Object.keys(palette) as ColorName[]).sort().reverse()) {
  names.set(palette[name].toLowerCase(), name);
}

/** The first name, in the order of the alphabet, that stands for a colour value. */
export const findThemeColorKeyFromHex = (color: string) => names.get(color.toLowerCase());
