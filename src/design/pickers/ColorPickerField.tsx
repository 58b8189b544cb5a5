import { useController, useFormContext, useWatch } from 'react-hook-form';
import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Text } from '../primitives/Text';
import { SELECT_COLOR_EVENT, SwatchContainer } from './SwatchContainer';
import { usePickerResult } from './usePickerResult';

export interface ColorPickerFieldProps {
  name: string;
  /** Shown on the previews instead of the form's own. */
  emojiOverride?: string | undefined;
  /** Shown as selected while the field is empty. */
  defaultColor?: string | undefined;
  onSelectColor?: ((color: string) => void) | undefined;
  onReset?: (() => void) | undefined;
}

export function ColorPickerField({
  name,
  emojiOverride,
  defaultColor,
  onSelectColor,
  onReset,
}: ColorPickerFieldProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const emoji: string | undefined = useWatch({ name: 'emoji' });
  const selectedColor: string | undefined = field.value ?? defaultColor;
  const isDefault = selectedColor === defaultColor;

  const choose = (color: string) => {
    setValue(name, color, { shouldDirty: true, shouldValidate: true });
    onSelectColor?.(color);
  };
  const claimResult = usePickerResult(SELECT_COLOR_EVENT, choose);

  return (
    <>
      <SwatchContainer
        colors={TARVO_DEFAULT_COLORS}
        selectedColor={selectedColor}
        emoji={emojiOverride ?? emoji}
        showCustom
        onPress={choose}
        onOpenCustom={claimResult}
      />
      {onReset ? (
        <Button paddingVertical="xs" alignItems="flex-start" disabled={isDefault} onPress={onReset}>
          <Text variant="metadata-m" textAlign="right" color={isDefault ? 'grey' : 'blue'}>
            Reset
          </Text>
        </Button>
      ) : null}
    </>
  );
}
