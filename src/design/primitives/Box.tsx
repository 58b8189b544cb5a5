import type { ComponentProps } from 'react';
import { View } from '@/platform/views/View';
import { type ResolvedStyle, resolveInputs, type StyleInputs } from '../theme/styleInputs';
import { type BoxVariant, boxVariants } from '../theme/variants';

export interface BoxProps extends StyleInputs, Omit<ComponentProps<typeof View>, keyof StyleInputs> {
  variant?: BoxVariant | undefined;
}

const looks: Record<string, ResolvedStyle> = {};
for (const [name, values] of Object.entries(boxVariants)) looks[name] = resolveInputs(values)[0];

export function Box({ variant = 'defaults', style, ...props }: BoxProps) {
  const [own, rest] = resolveInputs(props, looks[variant]);
  return <View {...rest} style={style ? [own, style] : own} />;
}
