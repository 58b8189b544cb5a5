import { useToday } from '@/core/state/useToday';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { MealPlanPreview, RecipeBoxPreview } from '@/features/tools/toolRecord';
import { countOf } from './countOf';
import { EmptyComponent } from './EmptyComponent';
import { PreviewContainer } from './PreviewContainer';
import { RecipeImage } from './RecipeImage';

/** How much there is, and the first picture of it. */
function summaryOf(tool: MealPlanPreview | RecipeBoxPreview, today: string) {
  if (tool.__typename === 'MealPlan') {
    // Without a connection the last ones that were read may be older.
    const meals = (tool.items?.nodes ?? []).filter(({ startDate }) => startDate === today);
    const photoUrl = meals.find(({ recipe }) => recipe)?.recipe?.photoUrl;
    return { count: meals.length, label: `${countOf(meals.length, 'meal')} today`, photoUrl };
  }
  const recipes = tool.items?.nodes ?? [];
  const label = countOf(tool.totalCount ?? recipes.length, 'recipe');
  return { count: recipes.length, label, photoUrl: recipes[0]?.photoUrl };
}

export function MealOrRecipePreviewComponent({
  tool,
  shades,
}: {
  tool: MealPlanPreview | RecipeBoxPreview;
  shades: ColorShades;
}) {
  const [, darkest, , mid] = shades;
  const { count, label, photoUrl } = summaryOf(tool, useToday());
  if (count === 0)
    return (
      <EmptyComponent
        aiGeneratingAt={tool.aiGeneratingAt}
        textColor={mid}
        label={tool.__typename === 'MealPlan' ? 'No meals today' : undefined}
      />
    );
  return (
    <PreviewContainer shades={shades}>
      {photoUrl ? (
        <RecipeImage backgroundColor={darkest} photoUrl={photoUrl} label={label} />
      ) : (
        <Box alignItems="center" padding="xs" style={{ backgroundColor: darkest }}>
          <Text variant="microtext" fontWeight="medium" numberOfLines={1} ellipsizeMode="tail" hexColor={mid}>
            {label}
          </Text>
        </Box>
      )}
    </PreviewContainer>
  );
}
