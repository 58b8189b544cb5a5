import { useNavigation } from '@react-navigation/native';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { spacing } from '@/design/theme/tokens';
import { DEFAULT_MEASUREMENT } from '@/features/lists/data/measurements';
import { EditableRow } from './EditableRow';
import { FramedInput } from './FramedInput';
import type { RowInputProps } from './RowsEditor';
import { CATEGORY_ITEM_INPUT_HEIGHT, QUANTITY_WIDTH, UNIT_WIDTH } from './sizes';
import { useRowText } from './useRowText';

const NO_UNIT = DEFAULT_MEASUREMENT.shortName;

/** An ingredient with its quantity and unit. */
export function IngredientListInput({ name, onPressDelete, ...focus }: RowInputProps) {
  const { navigate } = useNavigation();
  const [quantity, changeQuantity] = useRowText(`${name}.quantity`);
  const [measurement, changeMeasurement] = useRowText(`${name}.measurement`);
  const [ingredient, changeIngredient] = useRowText(`${name}.ingredient`);
  const expectUnit = usePickerResult('selectMeasurementShortName', (unit) =>
    changeMeasurement(unit === NO_UNIT ? '' : unit),
  );
  const pickUnit = () => {
    expectUnit();
    navigate('MeasurementPicker', { measurement: measurement || NO_UNIT });
  };
  return (
    <EditableRow draggable height="auto" minHeight={CATEGORY_ITEM_INPUT_HEIGHT} onPressDelete={onPressDelete}>
      <Box variant="basicRow" columnGap="xs">
        <Box width={QUANTITY_WIDTH}>
          <FramedInput
            {...focus}
            accessibilityLabel="Quantity"
            placeholder="-"
            maxLength={6}
            keyboardType="numbers-and-punctuation"
            value={quantity}
            onChangeText={changeQuantity}
            style={{ textAlign: 'center', paddingHorizontal: spacing.xxs, fontVariant: ['tabular-nums'] }}
          />
        </Box>
        <Button
          accessibilityLabel={`Unit: ${measurement || 'none'}`}
          borderWidth={1}
          borderColor="greyLight"
          borderRadius="formFieldGroup"
          padding="s"
          minWidth={UNIT_WIDTH}
          onPress={pickUnit}
        >
          <Box variant="basicRow" justifyContent="space-between" columnGap="xxs">
            <Text color={measurement ? 'primary' : 'greyDarkest'}>{measurement || NO_UNIT}</Text>
            <Icon name="CaretDown" width={10} height={6} />
          </Box>
        </Button>
        <Box flex={1}>
          <FramedInput
            accessibilityLabel="Ingredient"
            placeholder="Enter ingredient"
            value={ingredient}
            onChangeText={changeIngredient}
          />
        </Box>
      </Box>
    </EditableRow>
  );
}
