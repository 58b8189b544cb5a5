import type { TextStyle } from 'react-native';
import { textScale } from './textScale';

/** Texts follow the size that the browser is set to, up to a limit. */
export function growText(style: TextStyle, limit: number): TextStyle {
  const factor = textScale(limit);
  if (factor === 1) return style;
  const { fontSize, lineHeight } = style;
  return {
    ...style,
    fontSize: fontSize && fontSize * factor,
    lineHeight: lineHeight && lineHeight * factor,
  };
}
