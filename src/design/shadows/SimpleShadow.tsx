import type { ReactNode } from 'react';
import { type ColorInput, colorWithOpacity } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';
import { Shadow, type ShadowOffset } from './Shadow';

interface SimpleShadowProps {
  offset?: ShadowOffset;
  distance?: number;
  color?: ColorInput;
  opacity?: number;
  borderRadius?: RadiusName;
  children?: ReactNode;
}

export function SimpleShadow({
  offset,
  distance,
  color = 'black',
  opacity = 0.02,
  borderRadius = 'none',
  children,
}: SimpleShadowProps) {
  return (
    <Shadow
      stretch
      startColor={colorWithOpacity({ color, opacity })}
      distance={distance}
      offset={offset}
      style={{ borderRadius: borderRadii[borderRadius] }}
    >
      {children}
    </Shadow>
  );
}
