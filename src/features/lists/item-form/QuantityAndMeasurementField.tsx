import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useController } from 'react-hook-form';
import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/app/config/constants';
import { addListener } from '@/app/state/eventBus';
import { DEFAULT_MEASUREMENT, measurements } from '@/features/recipes/measurements';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { TextField } from '@/shared/components/forms/TextField';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { Divider } from '@/shared/components/primitives/Divider';
import { Text } from '@/shared/components/primitives/Text';

/** How much of something to buy. */
export function QuantityAndMeasurementField() {
  const { navigate } = useNavigation();
  const { value, onChange } = useController({ name: 'measurement' }).field;
  useEffect(() => addListener<string>('selectMeasurement', onChange), [onChange]);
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
