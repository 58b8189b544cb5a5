import type { ReactNode } from 'react';
import { Shadow } from '@/design/shadows/Shadow';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { borderRadii } from '@/design/theme/tokens';

const corners = { borderRadius: borderRadii.textInput };

export const InputShadow = ({ children }: { children: ReactNode }) => (
  <Shadow
    stretch
    distance={4}
    offset={[0, 1]}
    startColor={colorWithOpacity({ color: 'black', opacity: 0.04 })}
    style={corners}
  >
    <Shadow
      stretch
      distance={2}
      offset={[0, 1]}
      startColor={colorWithOpacity({ color: 'black', opacity: 0.07 })}
      style={corners}
    >
      {children}
    </Shadow>
  </Shadow>
);
