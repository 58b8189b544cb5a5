import purpleGradientBg from '@/assets/images/ai/purple-gradient-bg.webp';
import birthdayCupcakes from '@/assets/images/birthday-cupcakes.webp';
import folderCoverPhotoBg from '@/assets/images/cover-photos/folder_cover_photo_bg.webp';
import emptyHeader from '@/assets/images/education/empty_header.webp';
import inviteButtonImage from '@/assets/images/education/folder-onboarding/invite_button_image.webp';
import inviteHeader from '@/assets/images/education/folder-onboarding/invite_header.webp';
import toolsButtonImage from '@/assets/images/education/folder-onboarding/tools_button_image.webp';
import toolsHeader from '@/assets/images/education/folder-onboarding/tools_header.webp';
import findSuggestionsHeader from '@/assets/images/education/meal-plan/find_suggestions_header.webp';
import events from '@/assets/images/empty-states/events.webp';
import notes from '@/assets/images/empty-states/notes.webp';
import plans from '@/assets/images/empty-states/plans.webp';
import plansSearch from '@/assets/images/empty-states/plans-search.webp';
import recipeCollection from '@/assets/images/empty-states/recipe-collection.webp';
import recipeSearchResults from '@/assets/images/empty-states/recipe-search-results.webp';
import todos from '@/assets/images/empty-states/todos.webp';
import cranberryBrieBites from '@/assets/images/meal-plan/example-recipes/cranberry-brie-bites.webp';
import fishTacos from '@/assets/images/meal-plan/example-recipes/fish-tacos.webp';
import thaiBeefSalad from '@/assets/images/meal-plan/example-recipes/thai-beef-salad.webp';
import successButtonImage from '@/assets/images/meal-plan/success-prompt/success_button_image.webp';
import successHeader from '@/assets/images/meal-plan/success-prompt/success_header.webp';
import allowNotifications from '@/assets/images/onboarding/allow-notifications.webp';
import connectCalendar from '@/assets/images/onboarding/connect-calendar.webp';
import mealPlanner from '@/assets/images/onboarding/meal-planner.webp';
import shareFolders from '@/assets/images/onboarding/share-folders.webp';
import shareResponsibilities from '@/assets/images/onboarding/share-responsibilities.webp';
import shareTodos from '@/assets/images/onboarding/share-todos.webp';
import bgPatternLargeDark from '@/assets/images/recipe-collection/bg-pattern-large-dark.webp';
import bgPatternLargeLight from '@/assets/images/recipe-collection/bg-pattern-large-light.webp';
import bgPatternSmallDark from '@/assets/images/recipe-collection/bg-pattern-small-dark.webp';
import bgPatternSmallLight from '@/assets/images/recipe-collection/bg-pattern-small-light.webp';
import gradientBg from '@/assets/images/settings/gradient-bg.webp';
import gardenGirl from '@/assets/images/static-settings-screens/garden-girl.webp';
import piggyBank from '@/assets/images/static-settings-screens/piggy-bank.webp';
import skateboardBoy from '@/assets/images/static-settings-screens/skateboard-boy.webp';
import storyTime from '@/assets/images/static-settings-screens/story-time.webp';
import weather01d from '@/assets/images/weather-icons/01d.webp';
import weather01n from '@/assets/images/weather-icons/01n.webp';
import weather02d from '@/assets/images/weather-icons/02d.webp';
import weather02n from '@/assets/images/weather-icons/02n.webp';
import weather03d from '@/assets/images/weather-icons/03d.webp';
import weather03n from '@/assets/images/weather-icons/03n.webp';
import weather04d from '@/assets/images/weather-icons/04d.webp';
import weather04n from '@/assets/images/weather-icons/04n.webp';
import weather09d from '@/assets/images/weather-icons/09d.webp';
import weather09n from '@/assets/images/weather-icons/09n.webp';
import weather10d from '@/assets/images/weather-icons/10d.webp';
import weather10n from '@/assets/images/weather-icons/10n.webp';
import weather11d from '@/assets/images/weather-icons/11d.webp';
import weather11n from '@/assets/images/weather-icons/11n.webp';
import weather13d from '@/assets/images/weather-icons/13d.webp';
import weather13n from '@/assets/images/weather-icons/13n.webp';
import weather50d from '@/assets/images/weather-icons/50d.webp';
import weather50n from '@/assets/images/weather-icons/50n.webp';
import weatherNoData from '@/assets/images/weather-icons/nodata.webp';

/** The pictures that ship with the app, by their place under src/assets/images. */
export const pictures = {
  'ai/purple-gradient-bg': purpleGradientBg,
  'birthday-cupcakes': birthdayCupcakes,
  'cover-photos/folder_cover_photo_bg': folderCoverPhotoBg,
  'education/empty_header': emptyHeader,
  'education/folder-onboarding/invite_button_image': inviteButtonImage,
  'education/folder-onboarding/invite_header': inviteHeader,
  'education/folder-onboarding/tools_button_image': toolsButtonImage,
  'education/folder-onboarding/tools_header': toolsHeader,
  'education/meal-plan/find_suggestions_header': findSuggestionsHeader,
  'empty-states/events': events,
  'empty-states/notes': notes,
  'empty-states/plans': plans,
  'empty-states/plans-search': plansSearch,
  'empty-states/recipe-collection': recipeCollection,
  'empty-states/recipe-search-results': recipeSearchResults,
  'empty-states/todos': todos,
  'meal-plan/example-recipes/cranberry-brie-bites': cranberryBrieBites,
  'meal-plan/example-recipes/fish-tacos': fishTacos,
  'meal-plan/example-recipes/thai-beef-salad': thaiBeefSalad,
  'meal-plan/success-prompt/success_button_image': successButtonImage,
  'meal-plan/success-prompt/success_header': successHeader,
  'onboarding/allow-notifications': allowNotifications,
  'onboarding/connect-calendar': connectCalendar,
  'onboarding/meal-planner': mealPlanner,
  'onboarding/share-folders': shareFolders,
  'onboarding/share-responsibilities': shareResponsibilities,
  'onboarding/share-todos': shareTodos,
  'recipe-collection/bg-pattern-large-dark': bgPatternLargeDark,
  'recipe-collection/bg-pattern-large-light': bgPatternLargeLight,
  'recipe-collection/bg-pattern-small-dark': bgPatternSmallDark,
  'recipe-collection/bg-pattern-small-light': bgPatternSmallLight,
  'settings/gradient-bg': gradientBg,
  'static-settings-screens/garden-girl': gardenGirl,
  'static-settings-screens/piggy-bank': piggyBank,
  'static-settings-screens/skateboard-boy': skateboardBoy,
  'static-settings-screens/story-time': storyTime,
  'weather-icons/01d': weather01d,
  'weather-icons/01n': weather01n,
  'weather-icons/02d': weather02d,
  'weather-icons/02n': weather02n,
  'weather-icons/03d': weather03d,
  'weather-icons/03n': weather03n,
  'weather-icons/04d': weather04d,
  'weather-icons/04n': weather04n,
  'weather-icons/09d': weather09d,
  'weather-icons/09n': weather09n,
  'weather-icons/10d': weather10d,
  'weather-icons/10n': weather10n,
  'weather-icons/11d': weather11d,
  'weather-icons/11n': weather11n,
  'weather-icons/13d': weather13d,
  'weather-icons/13n': weather13n,
  'weather-icons/50d': weather50d,
  'weather-icons/50n': weather50n,
  'weather-icons/nodata': weatherNoData,
};

export type PictureName = keyof typeof pictures;

/** All of them, for whoever loads them before they are shown. */
export const assetImages = Object.values(pictures);

export const GRADIENT_BACKGROUND = pictures['settings/gradient-bg'];
export const PURPLE_GRADIENT_BACKGROUND = pictures['ai/purple-gradient-bg'];
