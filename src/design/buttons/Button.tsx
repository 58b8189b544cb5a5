import type { ComponentProps, ReactNode } from 'react';
import {
  type AccessibilityRole,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { hasPressRipple } from '@/platform/pointer/hasPressRipple';
import { findThemeColorKeyFromHex } from '../theme/findThemeColorKeyFromHex';
import { palette } from '../theme/palette';
import { type ColorName, type ResolvedStyle, resolveInputs, type StyleInputs } from '../theme/styleInputs';
import { type ButtonVariant, buttonVariants, type FontWeight } from '../theme/variants';
import { ButtonContent } from './ButtonContent';

type PressableInputs = Omit<
  ComponentProps<typeof Pressable>,
  keyof StyleInputs | 'children' | 'style' | 'role'
>;

export interface ButtonProps extends StyleInputs, PressableInputs {
  variant?: ButtonVariant | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  fontFamily?: string | undefined;
  fontWeight?: FontWeight | undefined;
  /** The ripple may leave the button. */
  borderless?: boolean | undefined;
  pressColor?: ColorName | undefined;
  disabledOpacity?: number | undefined;
  disableFeedback?: boolean | undefined;
  accessibilityRole?: AccessibilityRole | undefined;
  /** For a button that holds other buttons: those stay reachable, and it is a plain element in a browser. */
  isContainer?: boolean | undefined;
}

interface Look {
  style: ResolvedStyle;
  fontWeight?: FontWeight | undefined;
}

const looks: Record<string, Look> = {};
for (const [name, { fontWeight, ...values }] of Object.entries(buttonVariants)) {
  looks[name] = { style: resolveInputs({ ...buttonVariants.defaults, ...values })[0], fontWeight };
}

export function Button({
  variant = 'defaults',
  style,
  children,
  fontFamily,
  fontWeight,
  borderless = false,
  hitSlop = 4,
  pressColor = 'whiteDarkest',
  disabled,
  disabledOpacity = 0.4,
  disableFeedback = false,
  accessibilityRole = 'button',
  isContainer = false,
  ...props
}: ButtonProps) {
  const look = looks[variant] ?? (looks.defaults as Look);
  const base = style ? { ...look.style, ...StyleSheet.flatten(style) } : look.style;
  const [{ color, ...own }, rest] = resolveInputs(props, base);
  const labelColor = props.color ?? (typeof color === 'string' ? findThemeColorKeyFromHex(color) : undefined);
  const ripple = { color: palette[pressColor], borderless: own.borderWidth !== undefined || borderless };
  return (
    <Pressable
      accessible={!isContainer}
      {...rest}
      accessibilityRole={isContainer ? undefined : accessibilityRole}
      disabled={disabled}
      hitSlop={hitSlop}
      android_ripple={disableFeedback ? undefined : ripple}
      style={[own, styles.clipped, { opacity: Number(own.opacity) || (disabled ? disabledOpacity : 1) }]}
    >
      {({ pressed }) => (
        <>
          <ButtonContent
            color={labelColor}
            fontWeight={fontWeight ?? look.fontWeight}
            fontFamily={fontFamily}
          >
            {children}
          </ButtonContent>
          {pressed && !hasPressRipple && !disableFeedback && (
            <View style={[StyleSheet.absoluteFill, styles.veil, { backgroundColor: ripple.color }]} />
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  veil: { opacity: 0.5, pointerEvents: 'none' },
});
