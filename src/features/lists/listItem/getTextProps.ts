import type { TextProps } from '@/design/primitives/Text';

/** The texts of a row's body. */
export function getTextProps(color: string, isComplete: boolean) {
  const line = {
    hexColor: color,
    numberOfLines: 1,
    ellipsizeMode: 'tail',
    textDecorationLine: isComplete ? 'line-through' : 'none',
  } satisfies TextProps;
  return {
    title: { ...line, fontWeight: isComplete ? 'normal' : 'medium' } satisfies TextProps,
    subtitle: { ...line, variant: 'microtext' } satisfies TextProps,
  };
}
