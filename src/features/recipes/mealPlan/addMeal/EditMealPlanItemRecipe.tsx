import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { format } from 'date-fns';
import { useEffect } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { momentNamedBy } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { useErrorSheet } from '@/design/menus/useErrorSheet';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { GetRecipeButton } from './GetRecipeButton';
import { RecentlyAddedRecipes } from './RecentlyAddedRecipes';
import { RecipeNameForm } from './RecipeNameForm';
import { useSuggestMeal } from './useSuggestMeal';

/** All ways to a meal for one day. */
export function EditMealPlanItemRecipe() {
  const { navigate } = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>();
  const { suggestMeal, canSuggest, isUnknown } = useSuggestMeal();
  const [ErrorSheet, showError] = useErrorSheet({
    variant: 'modal',
    message: "We've encountered an issue trying to add this recipe.",
  });
  // What the title says is the day on which everything found from here is planned.
  useEffect(() => {
    if (params.date) reactiveSelectedMealPlanDate(momentNamedBy(params.date));
  }, [params.date]);
  useScreenHeader(<AddToMealPlanHeader date={params.date} />);
  return (
    <>
      <KeyboardScrollView style={{ flex: 1 }}>
        <Box {...column} rowGap="m" paddingVertical="m">
          <Heading text="Try something new" />
          {canSuggest && (
            <GetRecipeButton
              backgroundColor="purple"
              label={
                <Box variant="basicRow" columnGap="xs">
                  <Icon name="SparklesSolid" size={20} color="white" />
                  <Text fontWeight="medium" color="white">
                    Suggest a meal
                  </Text>
                </Box>
              }
              disabled={isUnknown}
              onPress={suggestMeal}
            />
          )}
          <GetRecipeButton
            backgroundColor="ctaSecondary"
            label={
              <Text fontWeight="medium" color="ctaPrimaryText">
                Import meal from URL
              </Text>
            }
            onPress={() => navigate('Import', params)}
          />
          <Heading text="My recipes" />
          <GetRecipeButton
            backgroundColor="ctaPrimaryButton"
            label={
              <Text fontWeight="medium" color="white">
                Browse your recipes
              </Text>
            }
            onPress={() => navigate('Search', params)}
          />
          <RecentlyAddedRecipes
            heading={<SmallHeading text="Recently added recipes" />}
            onError={showError}
          />
          <SmallHeading text="Don't need a recipe? Just add a meal name" />
          <RecipeNameForm />
        </Box>
      </KeyboardScrollView>
      <ErrorSheet />
    </>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" variant="display-m" fontWeight="medium" marginHorizontal="m">
    {text}
  </Text>
);

const SmallHeading = ({ text }: { text: string }) => (
  <Text role="heading" fontWeight="medium" marginHorizontal="m" marginTop="s">
    {text}
  </Text>
);

function AddToMealPlanHeader({ date }: { date: string | undefined }) {
  const day = date ? momentNamedBy(date) : reactiveSelectedMealPlanDate();
  return (
    <ScreenHeader
      inColumn
      variant="modalCenteredTitle"
      titleWidthRatio={3}
      TitleComponent={<TitleText title={`Add meal for ${format(day, dateDisplayFormat.fullMonthAndDay)}`} />}
      RightAlignedComponent={<TextButton label="Cancel" useGoBack />}
    />
  );
}
