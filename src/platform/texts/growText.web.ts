import type { TextStyle } from 'react-native';

const USUAL_SIZE = 16;
const wanted = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE || 1;

/** Texts follow the size that the browser is set to, up to a limit. */
export function growText(style: TextStyle, limit: number): TextStyle {
  const factor = Math.min(wanted, limit);
  if (factor === 1) return style;
  const { fontSize, lineHeight } = style;
  return {
    ...style,
    fontSize: fontSize && fontSize * factor,
    lineHeight: lineHeight && lineHeight * factor,
  };
}
