import type { TextStyle, ViewStyle } from 'react-native';
import { palette } from './palette';
import { borderRadii, spacing } from './tokens';

export type ColorName = keyof typeof palette;
export type SpacingName = keyof typeof spacing;
export type RadiusName = keyof typeof borderRadii;

type Inputs<Keys extends string, Value> = { [Key in Keys]?: Value | undefined };
type Side = 'Top' | 'Right' | 'Bottom' | 'Left' | 'Start' | 'End';
type Edge = '' | Side | 'Horizontal' | 'Vertical';
type Corner = '' | 'TopLeft' | 'TopRight' | 'BottomLeft' | 'BottomRight';

const COLOR_KEYS = [
  ...['color', 'backgroundColor', 'shadowColor', 'borderColor', 'borderTopColor', 'borderRightColor'],
  ...['borderBottomColor', 'borderLeftColor'],
] as const;
const EDGES = ['', 'Top', 'Right', 'Bottom', 'Left', 'Start', 'End', 'Horizontal', 'Vertical'] as const;
const CORNERS = ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'] as const;
const VIEW_KEYS = [
  ...['flex', 'flexBasis', 'flexDirection', 'flexGrow', 'flexShrink', 'flexWrap'],
  ...['alignItems', 'alignContent', 'alignSelf', 'justifyContent', 'overflow', 'display', 'aspectRatio'],
  ...['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'],
  ...['position', 'top', 'right', 'bottom', 'left', 'start', 'end', 'zIndex', 'opacity', 'elevation'],
  ...['borderWidth', 'borderTopWidth', 'borderRightWidth', 'borderBottomWidth', 'borderLeftWidth'],
  ...['borderStyle', 'shadowOffset', 'shadowOpacity', 'shadowRadius'],
] as const;
const TEXT_KEYS = [
  ...['fontSize', 'lineHeight', 'letterSpacing', 'textAlign', 'textAlignVertical', 'textTransform'],
  ...['textDecorationLine', 'textDecorationStyle', 'fontVariant'],
] as const;

/** What a themed view takes as plain inputs instead of a style record: names of the theme, and layout values. */
export type StyleInputs = Inputs<(typeof COLOR_KEYS)[number], ColorName> &
  Inputs<`margin${Edge}` | `padding${Edge}` | 'gap' | 'rowGap' | 'columnGap', SpacingName> &
  Inputs<`border${Corner}Radius`, RadiusName> &
  Partial<Pick<ViewStyle, (typeof VIEW_KEYS)[number]>>;
export type TextStyleInputs = StyleInputs & Partial<Pick<TextStyle, (typeof TEXT_KEYS)[number]>>;

export type ResolvedStyle = TextStyle;

const tables = new Map<string, Readonly<Record<string, string | number>> | null>();
for (const key of COLOR_KEYS) tables.set(key, palette);
for (const edge of EDGES) tables.set(`margin${edge}`, spacing).set(`padding${edge}`, spacing);
for (const key of ['gap', 'rowGap', 'columnGap']) tables.set(key, spacing);
for (const corner of CORNERS) tables.set(`border${corner}Radius`, borderRadii);
for (const key of [...VIEW_KEYS, ...TEXT_KEYS]) tables.set(key, null);

/**
 * Divides inputs into style and the rest, with names replaced by their values. Texts of the server can name
 * anything: an unknown colour is taken as it is, an unknown length has no effect.
 */
export function resolveInputs<Props extends object>(props: Props, base: ResolvedStyle = {}) {
  const rest: Record<string, unknown> = {};
  let style = base as Record<string, unknown>;
  for (const key in props) {
    const table = tables.get(key);
    const value: unknown = props[key];
    if (table === undefined) {
      rest[key] = value;
    } else if (value !== undefined && value !== null) {
      if (style === base) style = { ...base };
      if (table === null) style[key] = value;
      else if (Object.hasOwn(table, value as string)) style[key] = table[value as string];
      else if (table === palette) style[key] = value;
    }
  }
  return [withShadow(style), rest as Omit<Props, keyof TextStyleInputs>] as const;
}

/** One kind of shadow for all platforms. */
function withShadow(style: Record<string, unknown>): ResolvedStyle {
  if (!('shadowColor' in style)) return style;
  const { shadowColor, shadowOpacity, shadowRadius = 0, shadowOffset, elevation: _, ...others } = style;
  if (!shadowOpacity) return others;
  const { width, height } = (shadowOffset ?? { width: 0, height: 0 }) as { width: number; height: number };
  const alpha = Math.round(Number(shadowOpacity) * 255)
    .toString(16)
    .padStart(2, '0');
  return { ...others, boxShadow: `${width}px ${height}px ${shadowRadius}px ${shadowColor}${alpha}` };
}
