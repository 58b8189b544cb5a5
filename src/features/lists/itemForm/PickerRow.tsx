import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/core/config/constants';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface PickerRowProps {
  value: string | null | undefined;
  placeholder: string;
  onPress: () => void;
}

/** The row of a form that opens a list of sections. */
export function PickerRow({ value, placeholder, onPress }: PickerRowProps) {
  return (
    <TouchableRow
      alignItems="stretch"
      height={FORM_FIELD_ITEM_MIN_HEIGHT}
      paddingHorizontal="xs"
      onPress={onPress}
    >
      <Box variant="basicRow" columnGap="s" flex={1}>
        <Icon name="SectionList" size={16} />
        <Text
          flexShrink={1}
          numberOfLines={1}
          ellipsizeMode="tail"
          color={value ? 'text' : 'placeholderTextColor'}
        >
          {value || placeholder}
        </Text>
      </Box>
    </TouchableRow>
  );
}
