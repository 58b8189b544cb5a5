import { useNavigation } from '@react-navigation/native';
import { useFormContext, useWatch } from 'react-hook-form';
import { Button } from '@/design/buttons/Button';
import { TextField } from '@/design/forms/TextField';
import { Icon } from '@/design/icons/Icon';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { DEFAULT_MEASUREMENT } from '../../measurements';
import { detailInputs } from '../detailInputs';
import { EditableRow } from './EditableRow';
import type { RowInputProps } from './RowsEditor';
import { CATEGORY_ITEM_INPUT_HEIGHT, QUANTITY_WIDTH } from './sizes';

/** An ingredient with its quantity and unit. */
export function IngredientListInput({ name, onPressDelete }: RowInputProps) {
  const { navigate } = useNavigation();
  const { setValue } = useFormContext();
  const measurement: string | undefined = useWatch({ name: `${name}.measurement` });
  const none = DEFAULT_MEASUREMENT.shortName;
  const expectUnit = usePickerResult<string>('selectMeasurementShortName', (unit) =>
    setValue(`${name}.measurement`, unit === none ? '' : unit, { shouldDirty: true }),
  );
  const pickUnit = () => {
    expectUnit();
    navigate('MeasurementPicker', { measurement: measurement || none });
  };
  return (
    <EditableRow draggable height="auto" minHeight={CATEGORY_ITEM_INPUT_HEIGHT} onPressDelete={onPressDelete}>
      <Box variant="basicRow" columnGap="xs">
        <Box width={QUANTITY_WIDTH}>
          <TextField
            name={`${name}.quantity`}
            accessibilityLabel="Quantity"
            maxLength={6}
            keyboardType="numbers-and-punctuation"
            textAlign="center"
            {...detailInputs}
            paddingHorizontal="xxs"
          />
        </Box>
        <Button
          accessibilityLabel={`Unit: ${measurement || 'none'}`}
          borderWidth={1}
          borderColor="greyLight"
          borderRadius="formFieldGroup"
          padding="s"
          onPress={pickUnit}
        >
          <Box variant="basicRow" columnGap="xxs">
            <Text color={measurement ? 'primary' : 'greyDarkest'}>{measurement || none}</Text>
            <Icon name="CaretDown" width={10} height={6} />
          </Box>
        </Button>
        <Box flex={1}>
          <TextField
            name={`${name}.ingredient`}
            accessibilityLabel="Ingredient"
            {...detailInputs}
            placeholder="Enter ingredient"
          />
        </Box>
      </Box>
    </EditableRow>
  );
}
