import { reactiveAddModalOpen } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { AddOption } from './useOptions';

interface OptionItemProps {
  option: AddOption;
  width: number;
  height: number;
}

export function OptionItem({ option, width, height }: OptionItemProps) {
  const { label, iconName, onPress } = option;
  const press = () => {
    // While the sheet closes, a second tap can still meet an option.
    if (!reactiveAddModalOpen()) return;
    reactiveAddModalOpen(false);
    onPress();
  };
  return (
    <Button
      width={width}
      minHeight={height}
      justifyContent="flex-start"
      paddingTop="l"
      paddingBottom="m"
      borderRadius="blockButton"
      onPress={press}
    >
      <Box alignItems="center" maxWidth="100%" rowGap="s">
        <Icon name={iconName} size={36} />
        <Text variant="microtext" fontWeight="medium" textAlign="center" numberOfLines={2}>
          {label}
        </Text>
      </Box>
    </Button>
  );
}
