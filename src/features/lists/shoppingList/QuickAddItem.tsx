import { Button } from '@/design/buttons/Button';
import { CheckBox } from '@/design/forms/CheckBox';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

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
        <CheckBox selected={isSelected} color="primary" />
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
