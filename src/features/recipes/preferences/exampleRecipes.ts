import { pictures } from '@/design/images/assetImages';

export const RECIPE_CARD_HEIGHT = 135;
export const RECIPE_CARD_IMAGE_HEIGHT = 69;
export const RECIPE_CARD_CONTENT_HEIGHT = RECIPE_CARD_HEIGHT - RECIPE_CARD_IMAGE_HEIGHT;

export const exampleRecipes = [
  {
    id: '1',
    name: 'Fish Tacos',
    imageSource: pictures['meal-plan/example-recipes/fish-tacos'],
    totalTime: 'PT0H35M',
    servings: '4',
  },
  {
    id: '2',
    name: 'Cranberry Brie Bites',
    imageSource: pictures['meal-plan/example-recipes/cranberry-brie-bites'],
    totalTime: 'PT0H25M',
    servings: '24',
  },
  {
    id: '3',
    name: 'Grilled Thai Beef Salad',
    imageSource: pictures['meal-plan/example-recipes/thai-beef-salad'],
    totalTime: 'PT1H30M',
    servings: '6',
  },
] as const;
