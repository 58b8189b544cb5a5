import { TouchableRow } from '@/design/buttons/TouchableRow';
import { CheckBox } from '@/design/forms/CheckBox';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { leadsAway } from '@/platform/focus/arrows';

interface SettingsSelectionItemProps {
  icon?: GlyphName;
  /** Instead of a glyph; without either, the first letter of the label. */
  textIcon?: string;
  label: string;
  selected: boolean;
  onPress: () => void;
}

/** One of several values, of which one is chosen. */
export function SettingsSelectionItem({
  icon,
  textIcon,
  label,
  selected,
  onPress,
}: SettingsSelectionItemProps) {
  return (
    <TouchableRow
      paddingVertical="xxs"
      paddingHorizontal={useSurfaceAwareGutters()}
      accessibilityRole="radio"
      aria-checked={selected}
      {...leadsAway}
      accessibilityLabel={label}
      onPress={onPress}
    >
      <Box
        width={36}
        height={36}
        alignItems="center"
        justifyContent="center"
        marginRight="m"
        borderRadius="tagChip"
        borderWidth={1}
        borderColor="grey"
        backgroundColor="whiteDarkest"
      >
        {icon ? (
          <Icon name={icon} size={18} />
        ) : (
          <Text variant="display-m" fontWeight="medium">
            {textIcon ?? label.charAt(0).toUpperCase()}
          </Text>
        )}
      </Box>
      <Text flex={1}>{label}</Text>
      <CheckBox selected={selected} />
    </TouchableRow>
  );
}
