import { reactiveAddModalOpen } from '@/app/state/reactiveVariables';
import { Button } from '@/shared/components/buttons/Button';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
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
      height={height}
      justifyContent="flex-start"
      paddingTop="l"
      paddingBottom="m"
      borderRadius="blockButton"
      onPress={press}
    >
      <Box alignItems="center" rowGap="s">
        <Icon name={iconName} size={36} />
        <Text variant="microtext" fontWeight="medium" numberOfLines={1}>
          {label}
        </Text>
      </Box>
    </Button>
  );
}
