import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface FamilyMemberOptionProps {
  title: string;
  subtitle: string;
  description?: string;
  selected: boolean;
  onPress: () => void;
}

export const FamilyMemberOption = ({
  title,
  subtitle,
  description,
  selected,
  onPress,
}: FamilyMemberOptionProps) => (
  <Button
    accessibilityRole="radio"
    aria-checked={selected}
    marginBottom="xs"
    borderWidth={2}
    borderColor={selected ? 'ctaPrimaryButton' : 'greyLightest'}
    borderRadius="blockButton"
    padding="s"
    paddingRight="m"
    onPress={onPress}
  >
    <Box alignSelf="stretch">
      <Box variant="basicRow" columnGap="s">
        <Box flex={1}>
          <Text fontWeight="bold">{title}</Text>
          <Text variant="metadata-m">{subtitle}</Text>
        </Box>
        <Box width={17}>
          {selected && <Icon name="Check" width={17} height={12} color="ctaPrimaryButton" />}
        </Box>
      </Box>
      {description && (
        <Text variant="microtext" color="greyDarkest" marginTop="xxs">
          {description}
        </Text>
      )}
    </Box>
  </Button>
);
