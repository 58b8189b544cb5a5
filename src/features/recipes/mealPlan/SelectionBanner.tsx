import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';

/** Says what the meals are chosen for, and how many are. */
export function SelectionBanner({ numSelected }: { numSelected: number }) {
  return (
    <SurfaceAwareContainer
      variant="basicRow"
      minHeight={60}
      columnGap="s"
      backgroundColor="softBlack"
      role="status"
    >
      <Icon name="CheckCircle" size={24} color="white" />
      <Text variant="metadata-m" lineHeight={19} color="white" flex={1}>
        {numSelected === 0 ? (
          "Select the recipes you'd like ingredients from to add to a shopping list."
        ) : (
          <>
            {'Currently '}
            <Text variant="metadata-m" lineHeight={19} color="white" fontWeight="bold" underline>
              {numSelected}
            </Text>
            {` ${numSelected > 1 ? 'recipes are' : 'recipe is'} selected and ready to add ingredients to your shopping list.`}
          </>
        )}
      </Text>
    </SurfaceAwareContainer>
  );
}
