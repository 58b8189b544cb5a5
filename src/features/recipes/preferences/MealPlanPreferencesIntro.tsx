import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { RecipeCard } from '../card/RecipeCard';
import {
  exampleRecipes,
  RECIPE_CARD_CONTENT_HEIGHT,
  RECIPE_CARD_HEIGHT,
  RECIPE_CARD_IMAGE_HEIGHT,
} from './exampleRecipes';

/** Stands before the questions about what a family eats. */
export function MealPlanPreferencesIntro() {
  const navigation = useNavigation();
  const { params } = useRoute();
  const start = () =>
    navigation.dispatch(
      StackActions.replace('MealPlanPreferencesNavigator', {
        screen: 'Diet',
        params: { ...params, hasSavedPreferences: false },
      }),
    );
  return (
    <Box flex={1} backgroundColor="white">
      <ScreenWithBackground variant="purple" modal style={{ paddingBottom: RECIPE_CARD_CONTENT_HEIGHT }}>
        <ScreenHeader
          variant="modalCenteredTitle"
          backgroundOpacity={0}
          LeftAlignedComponent={<TextButton label="Cancel" color="primary" useGoBack />}
          RightAlignedComponent={
            <PillButtonWithOpacity
              label="Start"
              labelVariant="metadata-s"
              textColor="white"
              backgroundColor="softBlack"
              backgroundOpacity={1}
              paddingHorizontal="l"
              onPress={start}
            />
          }
        />
      </ScreenWithBackground>
      <SurfaceAwareContainer
        useTabletMaxWidth
        alignSelf="center"
        flexDirection="row"
        columnGap="xs"
        style={{ marginTop: -RECIPE_CARD_IMAGE_HEIGHT }}
      >
        {exampleRecipes.map(({ id, ...recipe }) => (
          <Box key={id} flex={1}>
            <RecipeCard
              {...recipe}
              width="100%"
              height={RECIPE_CARD_HEIGHT}
              headerImageHeight={RECIPE_CARD_IMAGE_HEIGHT}
            />
          </Box>
        ))}
      </SurfaceAwareContainer>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="l" rowGap="s">
        <Text role="heading" variant="display-xxl" fontWeight="bold" lineHeight={38}>
          Looking For Zunto Meal Suggestions?
        </Text>
        <Text variant="display-s">
          Before we get started help us get to know your family’s preferences in a few quick steps.
        </Text>
      </SurfaceAwareContainer>
    </Box>
  );
}
