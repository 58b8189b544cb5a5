import { memo, type ReactNode } from 'react';
import { Shape } from '../primitives/Shape';
import { colorWithOpacity } from '../theme/colorMaths';

interface FlairRingsProps {
  outerRingSize: number;
  innerRingSize: number;
  children?: ReactNode;
}

export const FlairRings = memo(function FlairRings({
  outerRingSize,
  innerRingSize,
  children,
}: FlairRingsProps) {
  return (
    <Shape
      variant="circle"
      size={outerRingSize}
      backgroundColor={colorWithOpacity({ color: 'white', opacity: 0.15 })}
    >
      <Shape
        variant="circle"
        size={innerRingSize}
        backgroundColor={colorWithOpacity({ color: 'white', opacity: 0.2 })}
      >
        {children}
      </Shape>
    </Shape>
  );
});
