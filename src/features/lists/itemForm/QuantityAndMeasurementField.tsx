import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { addListener } from '@/core/state/eventBus';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { TextField } from '@/design/forms/TextField';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { DEFAULT_MEASUREMENT, measurements } from '../data/measurements';

/** How much of something to buy. */
export function QuantityAndMeasurementField() {
  const { navigate } = useNavigation();
  const { value, onChange } = useController({ name: 'measurement' }).field;
  useEffect(() => addListener('selectMeasurement', onChange), [onChange]);
  const unit = measurements.find(({ name }) => name === value) ?? DEFAULT_MEASUREMENT;
  return (
    <Box variant="basicRow" height={FORM_FIELD_ITEM_MIN_HEIGHT}>
      <Box variant="basicRow" flex={1} columnGap="s" paddingHorizontal="xs">
        <Text color="greyDarkest">#</Text>
        <Box flex={1}>
          <TextField
            name="numberOf"
            type="decimal"
            textVariant="default"
            withoutFormatting
            clearButtonMode="never"
            placeholder="-"
            accessibilityLabel="Quantity"
          />
        </Box>
      </Box>
      <Divider variant="vertical" thickness={1} color="whiteDarkest" />
      <TouchableRow
        flex={2}
        height="100%"
        alignItems="stretch"
        paddingHorizontal="m"
        onPress={() => navigate('SelectMeasurement', { measurement: unit.name })}
      >
        <Text flexShrink={1} numberOfLines={1}>
          {unit.name} ({unit.shortName})
        </Text>
        <Icon name="CaretRight" size={10} />
      </TouchableRow>
    </Box>
  );
}
