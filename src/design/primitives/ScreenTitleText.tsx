import { Text, type TextProps } from './Text';

export function ScreenTitleText(props: TextProps) {
  return <Text role="heading" variant="headline-l" fontWeight="bold" {...props} />;
}
