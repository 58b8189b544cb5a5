import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface AddListItemButtonProps {
  label: string;
  onPress: () => void;
}

export const AddListItemButton = ({ label, onPress }: AddListItemButtonProps) => (
  <Button
    flex={1}
    borderWidth={1}
    borderColor="greyLight"
    borderRadius="blockButton"
    backgroundColor="white"
    paddingVertical="s"
    paddingHorizontal="xs"
    onPress={onPress}
  >
    <Box variant="basicRow" justifyContent="center" columnGap="xs">
      <Icon name="PlusCircle" size={16} />
      <Text variant="metadata-m" fontWeight="medium">
        {label}
      </Text>
    </Box>
  </Button>
);
