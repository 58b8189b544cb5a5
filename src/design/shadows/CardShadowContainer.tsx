import type { ReactNode } from 'react';
import { Box } from '../primitives/Box';
import { colorWithOpacity } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';
import { Shadow } from './Shadow';

interface CardShadowContainerProps {
  borderRadius?: RadiusName;
  children?: ReactNode;
}

export function CardShadowContainer({ borderRadius = 'none', children }: CardShadowContainerProps) {
  const corners = { borderRadius: borderRadii[borderRadius] };
  const shade = (opacity: number) => colorWithOpacity({ color: 'black', opacity });
  return (
    <Shadow stretch startColor={shade(0.06)} offset={[0, 2]} distance={6} style={corners}>
      <Shadow stretch startColor={shade(0.1)} offset={[0, 1]} distance={2} style={corners}>
        <Box backgroundColor="white" overflow="hidden" borderRadius={borderRadius}>
          {children}
        </Box>
      </Shadow>
    </Shadow>
  );
}
