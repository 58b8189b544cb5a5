import { useController, useFormContext } from 'react-hook-form';
import { OnOffSwitch } from './OnOffSwitch';

interface SwitchFieldProps {
  name: string;
  disabled?: boolean | undefined;
  accessibilityLabel?: string | undefined;
  /** Gets the new position. */
  onPress?: ((value: boolean) => void) | undefined;
}

export function SwitchField({ name, disabled, accessibilityLabel, onPress }: SwitchFieldProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  return (
    <OnOffSwitch
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      value={Boolean(field.value)}
      onValueChange={(value) => {
        setValue(name, value, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
        onPress?.(value);
      }}
    />
  );
}
