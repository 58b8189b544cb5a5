import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { palette } from './palette';
import type { ColorName } from './styleInputs';

/** What a component takes that accepts both a name of the palette and a stored colour. */
export type ColorInput = ColorName | (string & {});

interface Rgb {
  r: number;
  g: number;
  b: number;
}
interface Hsl {
  h: number;
  s: number;
  l: number;
}

/** The colour itself, two pale backgrounds, a colour for labels and one for texts on the backgrounds. */
export type ColorShades = readonly [string, string, string, string, string];
export type ColorQuality = 'light' | 'medium' | 'dark';

const TONES = {
  light: { s: 70, l: 20 },
  medium: { s: 80, l: 30 },
  dark: { s: 90, l: 40 },
  darker: { s: 50, l: 88 },
  darkest: { s: 60, l: 95 },
};

const isColorName = (color: string): color is ColorName => Object.hasOwn(palette, color);

export function safeHexColor(color: string | null | undefined) {
  if (!color) return '#ffffff';
  const word = color.toLowerCase();
  return word === 'white' ? '#ffffff' : word === 'black' ? '#000000' : color;
}

export function hexColorFromThemeColor<Color extends ColorInput | undefined>(color: Color) {
  return (color && isColorName(color) ? palette[color] : color) as Color extends string ? string : undefined;
}

export function hexToRgb(hex: string | null | undefined): Rgb {
  const digits = (hex || palette.artichoke).replace(/^#/, '').replace(/^(.)(.)(.)$/, '$1$1$2$2$3$3');
  const value = /^[\da-f]{6}$/i.test(digits) ? Number.parseInt(digits, 16) : 0;
  return { r: value >> 16, g: (value >> 8) & 255, b: value & 255 };
}

export const rgbToHex = ({ r, g, b }: Rgb) =>
  `#${[r, g, b].map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;

export function rgbToHsl({ r, g, b }: Rgb): Hsl {
  const [red, green, blue] = [r / 255, g / 255, b / 255];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  const l = (max + min) / 2;
  let h = 0;
  if (range === 0) h = 0;
  else if (max === red) h = (green - blue) / range + (green < blue ? 6 : 0);
  else if (max === green) h = (blue - red) / range + 2;
  else h = (red - green) / range + 4;
  const s = range === 0 ? 0 : range / (l > 0.5 ? 2 - max - min : max + min);
  return { h: Math.round(h * 60), s: Math.round(s * 100), l: Math.round(l * 100) };
}

export function hslToRgb({ h, s, l }: Hsl): Rgb {
  const [hue, saturation, lightness] = [h / 360, s / 100, l / 100];
  const q = lightness < 0.5 ? lightness * (1 + saturation) : lightness + saturation - lightness * saturation;
  const p = 2 * lightness - q;
  const channel = (turn: number) => {
    const t = turn < 0 ? turn + 1 : turn > 1 ? turn - 1 : turn;
    if (t < 1 / 6) return Math.round((p + (q - p) * 6 * t) * 255);
    if (t < 1 / 2) return Math.round(q * 255);
    if (t < 2 / 3) return Math.round((p + (q - p) * (2 / 3 - t) * 6) * 255);
    return Math.round(p * 255);
  };
  return { r: channel(hue + 1 / 3), g: channel(hue), b: channel(hue - 1 / 3) };
}

export const hexToHsl = (hex: string | undefined) => rgbToHsl(hexToRgb(hex));
export const hslToHex = (hsl: Hsl) => rgbToHex(hslToRgb(hsl));

/** The colour seen when `overlay` lies over `base`. */
export function getWhiteTransparencyHexFromBaseColorHex(base: string, overlay: string, alpha: number) {
  const [under, over] = [hexToRgb(base), hexToRgb(overlay)];
  const mix = (channel: keyof Rgb) => Math.round(alpha * over[channel] + (1 - alpha) * under[channel]);
  return rgbToHex({ r: mix('r'), g: mix('g'), b: mix('b') });
}

/** A readable text colour for a background; the one saved with a custom colour wins. */
export function calculateTextColorFromBaseHexColor(color: string | undefined): string {
  const base = safeHexColor(color);
  const seen = getWhiteTransparencyHexFromBaseColorHex(base, palette.white, 0.25);
  return (
    getSettingsValue('previouslyUsedColors')[base] ??
    (hexToHsl(seen).l >= 67 ? palette.softBlack : palette.white)
  );
}

export const getTextColorForBackgroundColor = (color: string | undefined) =>
  color ? calculateTextColorFromBaseHexColor(color) : palette.softBlack;

export function getColorQualityVariant(color: string | undefined): ColorQuality {
  const { l } = hexToHsl(hexColorFromThemeColor(safeHexColor(color)));
  return l > 50 ? 'light' : l < 30 ? 'dark' : 'medium';
}

/** The shades as they would be, for previews: nothing is remembered. */
export function calculateColorShades(color: string | undefined, isCalendarItem = false): ColorShades {
  const base = hexColorFromThemeColor(safeHexColor(color));
  if (isCalendarItem && !getSettingsValue('calendar').softEventColors) {
    const text = getTextColorForBackgroundColor(base);
    return [base, base, base, text, text];
  }
  const { h } = hexToHsl(base);
  const quality = getColorQualityVariant(base);
  const tone = (name: keyof typeof TONES) => hslToHex({ h, ...TONES[name] });
  return [
    base,
    tone('darkest'),
    tone('darker'),
    tone(quality === 'dark' ? 'medium' : 'light'),
    tone(quality),
  ];
}

/** The shades of a folder, event or task, worked out once per installation. */
export function translateColorValues(color: string | undefined, isCalendarItem = false): ColorShades {
  if (isCalendarItem && !getSettingsValue('calendar').softEventColors)
    return calculateColorShades(color, true);
  const base = hexColorFromThemeColor(safeHexColor(color));
  const cached = getSettingsValue('translatedColorValues');
  if (cached[base]) return cached[base] as ColorShades;
  const shades = calculateColorShades(base);
  saveLocalSettings({ translatedColorValues: { ...cached, [base]: shades } });
  return shades;
}

export function colorWithOpacity<Color extends ColorInput | undefined>({
  color,
  opacity,
}: {
  color: Color;
  opacity: number;
}) {
  if (!color) return undefined as Color extends string ? string : undefined;
  const { r, g, b } = hexToRgb(safeHexColor(hexColorFromThemeColor(color)));
  return `rgba(${r},${g},${b}, ${opacity})` as Color extends string ? string : undefined;
}

/** How `Text` takes a colour of which one doesn't know whether it is a name. */
export function textColorProp(color: ColorInput | undefined): { color?: ColorName; hexColor?: string } {
  return color && isColorName(color) ? { color } : { hexColor: color };
}
