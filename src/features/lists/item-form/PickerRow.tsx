import { FORM_FIELD_ITEM_MIN_HEIGHT } from '@/app/config/constants';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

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
