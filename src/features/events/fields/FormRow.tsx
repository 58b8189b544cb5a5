import type { ReactNode } from 'react';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Text, type TextProps } from '@/design/primitives/Text';

interface FormRowProps extends Pick<TextProps, 'color' | 'variant'> {
  icon: GlyphName;
  text: string;
  disabled?: boolean | undefined;
  onPress: () => void;
  /** At the end of the row. */
  children?: ReactNode;
}

/** A row of a form that says what was chosen, and opens the screen on which to choose. */
export const FormRow = ({ icon, text, variant, color, disabled, onPress, children }: FormRowProps) => (
  <TouchableRow
    alignItems="stretch"
    minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}
    paddingHorizontal="xs"
    columnGap="s"
    disableFeedback
    disabled={disabled}
    disabledOpacity={1}
    onPress={onPress}
  >
    <Icon name={icon} size={16} />
    <Text flex={1} variant={variant} color={color} numberOfLines={1} ellipsizeMode="tail">
      {text}
    </Text>
    {children}
  </TouchableRow>
);
