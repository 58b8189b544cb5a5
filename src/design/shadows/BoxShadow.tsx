import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type ColorInput, colorWithOpacity } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';
import { Shadow, type ShadowOffset } from './Shadow';

const OPACITIES = { strong: [0.1, 0.4], medium: [0.06, 0.1], soft: [0.02, 0.05] } as const;

export interface BoxShadowProps {
  variant?: keyof typeof OPACITIES | undefined;
  distance?: number | undefined;
  outerOffset?: ShadowOffset | undefined;
  innerOffset?: ShadowOffset | undefined;
  color?: ColorInput | undefined;
  borderRadius?: RadiusName | undefined;
  /** Takes the place of the corner radius. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function BoxShadow({
  variant = 'soft',
  distance = 6,
  outerOffset,
  innerOffset,
  color = 'black',
  borderRadius,
  style = borderRadius && { borderRadius: borderRadii[borderRadius] },
  children,
}: BoxShadowProps) {
  const [outer, inner] = OPACITIES[variant] ?? OPACITIES.soft;
  return (
    <Shadow
      stretch
      startColor={colorWithOpacity({ color, opacity: outer })}
      distance={distance}
      offset={outerOffset}
      style={style}
    >
      <Shadow
        stretch
        startColor={colorWithOpacity({ color, opacity: inner })}
        distance={distance / 2}
        offset={innerOffset}
        style={style}
      >
        {children}
      </Shadow>
    </Shadow>
  );
}
