import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';
import { getSizeProps, type SizeInputs } from './getSizeProps';
import { glyphs } from './glyphs';

export type GlyphName = keyof typeof glyphs;

type Glyph = string | { size: number[]; box: string; fill?: string; lines?: Record<string, string> };

interface IconProps extends SizeInputs {
  name: GlyphName;
  /** A palette name or a colour text. */
  color?: ColorInput | undefined;
  style?: StyleProp<ViewStyle>;
}

export const Icon = memo(function Icon({ name, color = 'primary', size, width, height, style }: IconProps) {
  const glyph: Glyph | undefined = glyphs[name];
  if (!glyph) return null;
  const ink = hexColorFromThemeColor(color);
  const drawing = typeof glyph === 'string' ? { size: [24, 24], box: '0 0 256 256', fill: glyph } : glyph;
  const [ownWidth, ownHeight] = drawing.size;
  const sides = { width: ownWidth, height: ownHeight, ...getSizeProps({ size, width, height }) };
  return (
    <Svg
      {...sides}
      viewBox={drawing.box}
      style={[styles.icon, style]}
      fill="none"
      pointerEvents="none"
      aria-hidden
    >
      {drawing.fill && <Path d={drawing.fill} fill={ink} />}
      {Object.entries(drawing.lines ?? {}).map(([thickness, d]) => (
        <Path
          key={thickness}
          d={d}
          stroke={ink}
          strokeWidth={thickness}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
});

// Beside a long text it keeps its size.
const styles = StyleSheet.create({ icon: { flexShrink: 0 } });
