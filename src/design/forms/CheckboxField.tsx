import { useController, useFormContext } from 'react-hook-form';
import { TouchableRow } from '../buttons/TouchableRow';
import { Text } from '../primitives/Text';
import type { ColorName } from '../theme/styleInputs';
import { CheckBox } from './CheckBox';

interface CheckboxFieldProps {
  name: string;
  label?: string | undefined;
  labelColor?: ColorName | undefined;
  disabled?: boolean | undefined;
  /** Gets the new value. */
  onPress?: ((value: boolean) => void) | undefined;
}

/** A box to tick, with its text, as a field of the surrounding form. */
export function CheckboxField({
  name,
  label,
  labelColor = 'primary',
  disabled,
  onPress,
}: CheckboxFieldProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const toggle = () => {
    const value = !field.value;
    setValue(name, value, { shouldDirty: true, shouldTouch: true });
    onPress?.(value);
  };
  return (
    <TouchableRow
      accessibilityRole="checkbox"
      aria-checked={Boolean(field.value)}
      disabled={disabled}
      onPress={toggle}
    >
      <CheckBox selected={field.value} color="blue" />
      {label ? (
        <Text variant="metadata-m" fontWeight="medium" flex={1} marginLeft="xs" color={labelColor}>
          {label}
        </Text>
      ) : null}
    </TouchableRow>
  );
}
