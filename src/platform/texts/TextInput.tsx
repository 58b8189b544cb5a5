// biome-ignore lint/style/noRestrictedImports: this is what the others use
import { PixelRatio, TextInput as PlatformInput, StyleSheet } from 'react-native';
import type { TextInputProps } from './TextInput.types';

/** A text field that looks the same everywhere. */
export function TextInput({ rows = 0, style, ...props }: TextInputProps) {
  const scale = PixelRatio.getFontScale();
  const { lineHeight = 0 } = StyleSheet.flatten(style) ?? {};
  // The system takes `rows` for the most, and Android gives fields a padding of its own.
  const least = rows * lineHeight * Math.min(scale, props.maxFontSizeMultiplier || scale);
  return <PlatformInput {...props} style={[{ padding: 0, minHeight: least }, style]} />;
}
