import { useReactiveVar } from '@apollo/client/react';
import { reactiveIsCutOff } from '@/core/state/reactiveVariables';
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
    // Those of a former day stand there until today's are read.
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
  const isCutOff = useReactiveVar(reactiveIsCutOff);
  // Nobody knows what is planned for a day that hasn't been read.
  if (tool.__typename === 'MealPlan' && count === 0 && (isCutOff || tool.items?.nodes?.length)) return null;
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
