import { Text } from '../primitives/Text';
import { type ColorInput, hexColorFromThemeColor, textColorProp } from '../theme/colorMaths';
import { Button, type ButtonProps } from './Button';

export interface ActionButtonProps extends Omit<ButtonProps, 'backgroundColor' | 'children'> {
  label: string;
  labelColor?: ColorInput | undefined;
  backgroundColor?: ColorInput | undefined;
}

export function getTextColorFromVariant(variant: ButtonProps['variant']) {
  if (variant === 'primaryAction') return 'white';
  return variant === 'destructiveAction' ? 'red' : 'ctaPrimaryButton';
}

export function ActionButton({ variant, label, labelColor, backgroundColor, ...props }: ActionButtonProps) {
  const fill = backgroundColor && { backgroundColor: hexColorFromThemeColor(backgroundColor) };
  return (
    <Button variant={variant} style={fill} {...props}>
      <Text
        textAlign="center"
        fontWeight="medium"
        {...textColorProp(labelColor ?? getTextColorFromVariant(variant))}
      >
        {label}
      </Text>
    </Button>
  );
}
