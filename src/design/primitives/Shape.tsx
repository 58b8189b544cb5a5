import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { View } from '@/platform/views/View';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';
import { type RadiusName, resolveInputs, type SpacingName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';

type Margin =
  'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight' | 'marginVertical' | 'marginHorizontal';

export interface ShapeProps
  extends Omit<ViewStyle, Margin | 'borderRadius' | 'backgroundColor' | 'borderColor'>,
    Partial<Record<Margin, SpacingName>> {
  variant: 'square' | 'circle' | 'semiCircleLeft' | 'semiCircleRight';
  size: number;
  /** Rounds a square; the other shapes have corners of their own. */
  borderRadius?: RadiusName;
  backgroundColor?: ColorInput | undefined;
  borderColor?: ColorInput | undefined;
  children?: ReactNode;
}

export function Shape({
  variant,
  size,
  borderRadius = 'none',
  backgroundColor = 'none',
  borderColor = 'none',
  children,
  ...style
}: ShapeProps) {
  const radius = variant === 'square' ? borderRadii[borderRadius] : size / 2;
  const left = variant === 'semiCircleRight' ? 0 : radius;
  const right = variant === 'semiCircleLeft' ? 0 : radius;
  const [own, others] = resolveInputs(style);
  return (
    <View
      style={{
        alignItems: 'center',
        justifyContent: 'center',
        width: variant.startsWith('semi') ? size / 2 : size,
        height: size,
        borderTopLeftRadius: left,
        borderBottomLeftRadius: left,
        borderTopRightRadius: right,
        borderBottomRightRadius: right,
        backgroundColor: hexColorFromThemeColor(backgroundColor),
        borderColor: hexColorFromThemeColor(borderColor),
        ...own,
        ...others,
      }}
    >
      {children}
    </View>
  );
}
