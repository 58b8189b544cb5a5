import { OTHER_CATEGORY_ITEM } from '@/core/config/constants';
import { fromPTTimeToReadableString } from '@/core/dates/recipeTime';
import { TagChip } from '@/design/forms/TagChip';
import { TABLET_MAX_WIDTH } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import { spacing } from '@/design/theme/tokens';
import type { PendingRecipeDataFragment, RecipeListItemDataFragment } from '@/graphql/operations.generated';
import { DetailItem } from './DetailItem';
import { SectionItem } from './SectionItem';

/** A saved recipe, or one that the assistant has suggested: it lacks what people add. */
export type ShownRecipe = Partial<RecipeListItemDataFragment> | PendingRecipeDataFragment;

export function DetailsContent({ item }: { item: ShownRecipe }) {
  const { section, recipeLink, notes, tags }: Partial<RecipeListItemDataFragment> = item;
  const { bottom } = usePlatformInsets();
  const readTime = (time: string | null | undefined) => fromPTTimeToReadableString(time).trim();
  return (
    <ScrollView
      contentContainerStyle={{
        maxWidth: TABLET_MAX_WIDTH,
        paddingHorizontal: spacing.m,
        paddingTop: spacing.l,
        paddingBottom: spacing.l + bottom,
      }}
    >
      <DetailItem name="Servings" value={item.servings} iconName="PlateUtensilsBold" iconWidth={18} />
      <DetailItem name="Prep Time" value={readTime(item.prepTime)} iconName="TimerBold" />
      <DetailItem name="Cook Time" value={readTime(item.cookTime)} iconName="TimerBold" />
      <DetailItem name="Main Ingredient" value={item.mainIngredient} iconName="FaceSmileTongueBold" />
      <DetailItem name="Cuisine" value={item.cuisine} iconName="ChefHatBold" />
      <DetailItem
        name="Category"
        value={section?.name ?? OTHER_CATEGORY_ITEM.name}
        iconName="LayerGroupBold"
        iconWidth={16}
      />
      <DetailItem
        name="Reference"
        value={recipeLink}
        iconName="ArrowUpRightFromSquareBold"
        marginBottom="none"
      />
      {notes ? (
        <Box marginTop="xl">
          <SectionItem text="Notes" />
          <LinkAwareText text={notes} />
        </Box>
      ) : null}
      {tags?.length ? (
        <Box marginTop="xl">
          <SectionItem text="Tags" />
          <Box flexDirection="row" flexWrap="wrap">
            {tags.map(({ id, name }, index) => (
              <TagChip key={id} variant="outline" tag={{ index, name: name ?? '' }} />
            ))}
          </Box>
        </Box>
      ) : null}
    </ScrollView>
  );
}
