import { Button } from '@/shared/components/buttons/Button';
import { Icon } from '@/shared/components/icons/Icon';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { Shape } from '@/shared/components/primitives/Shape';
import { Text } from '@/shared/components/primitives/Text';

interface QuickAddItemProps {
  name: string | null;
  sectionName: string | null;
  isSelected: boolean;
  onPress: () => void;
}

export function QuickAddItem({ name, sectionName, isSelected, onPress }: QuickAddItemProps) {
  return (
    <Button
      alignItems="stretch"
      accessibilityRole="checkbox"
      accessibilityLabel={name ?? undefined}
      aria-checked={isSelected}
      onPress={onPress}
    >
      <SurfaceAwareContainer flexDirection="row" alignItems="center" columnGap="m" paddingVertical="s">
        <Shape
          variant="square"
          size={24}
          borderRadius="checkListBox"
          borderWidth={1}
          borderColor="primary"
          backgroundColor={isSelected ? 'primary' : 'none'}
        >
          {isSelected && <Icon name="Check" size={12} color="white" />}
        </Shape>
        <Box flex={1}>
          <Text numberOfLines={1} ellipsizeMode="tail">
            {name}
          </Text>
          {sectionName ? (
            <Text variant="metadata-s" color="greyDarkest" numberOfLines={1}>
              {sectionName}
            </Text>
          ) : null}
        </Box>
      </SurfaceAwareContainer>
    </Button>
  );
}
