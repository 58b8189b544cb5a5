import { Text, type TextProps } from '../primitives/Text';

/** Emoji look best in the font of the platform. */
export function Emoji({ style, ...props }: TextProps) {
  return <Text {...props} style={[style, { fontFamily: 'System' }]} />;
}
