// Recipes for every day, from which meal ideas are chosen.
import type { RecipeFields } from '../../records.ts';

export type Allergen =
  | 'celery'
  | 'egg'
  | 'fish'
  | 'gluten'
  | 'milk'
  | 'mustard'
  | 'nuts'
  | 'peanuts'
  | 'sesame'
  | 'shellfish'
  | 'soy';

export interface KnownRecipe {
  name: string;
  course: 'breakfast' | 'lunch' | 'dinner' | 'baking';
  /** Minutes. */
  prep: number;
  cook: number;
  cuisine: string;
  main: string;
  diets: string[];
  /** Also those that its ready-made ingredients usually bring. */
  allergens: Allergen[];
  ingredients: string;
  directions: string;
}

export const knownRecipes: readonly KnownRecipe[] = [
  {
    name: 'Buttermilk pancakes',
    course: 'breakfast',
    prep: 10,
    cook: 15,
    cuisine: 'American',
    main: 'flour',
    diets: ['vegetarian'],
    allergens: ['egg', 'gluten', 'milk'],
    ingredients: '2 cups flour\n2 tbsp sugar\n2 tsp baking powder\n2 cups buttermilk\n2 eggs\n3 tbsp butter',
    directions:
      'Whisk the dry ingredients.\nStir in buttermilk, eggs and melted butter until just combined.\nFry small ladlefuls in a hot pan, two minutes on each side.',
  },
  {
    name: 'Overnight oats with berries',
    course: 'breakfast',
    prep: 10,
    cook: 0,
    cuisine: 'American',
    main: 'oatmeal',
    diets: ['vegetarian'],
    allergens: ['gluten', 'milk'],
    ingredients: '2 cups oatmeal\n2 cups whole milk\n1 cup yogurt\n1 cup blueberries\n2 tbsp honey',
    directions:
      'Stir oats, milk, yogurt and honey together.\nLeave in the fridge overnight.\nTop with berries in the morning.',
  },
  {
    name: 'Avocado toast with tomatoes',
    course: 'breakfast',
    prep: 10,
    cook: 5,
    cuisine: 'American',
    main: 'avocados',
    diets: ['vegan', 'vegetarian'],
    allergens: ['gluten'],
    ingredients: '4 slices sourdough bread\n2 avocados\n1 lemon\n1 cup cherry tomatoes\n1 tsp salt',
    directions:
      'Toast the bread.\nMash the avocados with lemon juice and salt.\nSpread on the toast and top with tomatoes.',
  },
  {
    name: 'Spinach and feta omelette',
    course: 'breakfast',
    prep: 5,
    cook: 10,
    cuisine: 'Greek',
    main: 'eggs',
    diets: ['vegetarian', 'low-carb', 'keto'],
    allergens: ['egg', 'milk'],
    ingredients: '8 eggs\n2 cups spinach\n1 cup feta cheese\n1 tbsp butter',
    directions:
      'Wilt the spinach in butter.\nPour over the beaten eggs and let them set.\nCrumble the feta on top and fold.',
  },
  {
    name: 'Banana smoothie bowls',
    course: 'breakfast',
    prep: 10,
    cook: 0,
    cuisine: 'American',
    main: 'bananas',
    diets: ['vegan', 'vegetarian'],
    allergens: ['gluten', 'nuts', 'peanuts'],
    ingredients: '4 bananas\n1 cup frozen berries\n1 cup oat milk\n4 tbsp granola',
    directions: 'Blend bananas, berries and oat milk.\nPour into bowls and sprinkle with granola.',
  },
  {
    name: 'Tomato soup with grilled cheese',
    course: 'lunch',
    prep: 10,
    cook: 25,
    cuisine: 'American',
    main: 'tomatoes',
    diets: ['vegetarian'],
    allergens: ['celery', 'gluten', 'milk'],
    ingredients:
      '2 lb tomatoes\n1 onion\n2 cloves garlic\n2 cups broth\n8 slices bread\n8 slices cheddar cheese',
    directions:
      'Soften onion and garlic, add tomatoes and broth and simmer for 20 minutes.\nBlend until smooth.\nFry the cheese sandwiches until golden and serve alongside.',
  },
  {
    name: 'Chicken wraps',
    course: 'lunch',
    prep: 15,
    cook: 10,
    cuisine: 'Mexican',
    main: 'chicken',
    diets: ['low-carb'],
    allergens: ['gluten', 'milk'],
    ingredients: '4 tortillas\n2 chicken breasts\n1 lettuce\n2 tomatoes\n4 tbsp sour cream',
    directions:
      'Slice and fry the chicken.\nFill the tortillas with chicken, vegetables and sour cream.\nRoll up tightly and halve.',
  },
  {
    name: 'Lentil salad',
    course: 'lunch',
    prep: 15,
    cook: 20,
    cuisine: 'French',
    main: 'lentils',
    diets: ['vegan', 'vegetarian'],
    allergens: [],
    ingredients: '2 cups lentils\n1 red onion\n2 carrots\n4 tbsp olive oil\n2 tbsp vinegar\n1 bunch parsley',
    directions:
      'Cook the lentils until tender and drain.\nDice the vegetables finely.\nMix everything while the lentils are warm.',
  },
  {
    name: 'Tuna pasta salad',
    course: 'lunch',
    prep: 15,
    cook: 10,
    cuisine: 'Italian',
    main: 'tuna',
    diets: ['pescatarian'],
    allergens: ['egg', 'fish', 'gluten', 'mustard'],
    ingredients: '1 lb pasta\n2 cans canned tuna\n1 cup corn\n4 tbsp mayonnaise\n1 lemon',
    directions: 'Cook the pasta and let it cool.\nFold in tuna, corn, mayonnaise and lemon juice.',
  },
  {
    name: 'Veggie quesadillas',
    course: 'lunch',
    prep: 10,
    cook: 10,
    cuisine: 'Mexican',
    main: 'black beans',
    diets: ['vegetarian'],
    allergens: ['gluten', 'milk'],
    ingredients: '8 tortillas\n1 can black beans\n2 bell peppers\n2 cups shredded cheese',
    directions:
      'Mash the beans and dice the peppers.\nSpread on tortillas, add cheese and cover with another one.\nFry on both sides until the cheese melts.',
  },
  {
    name: 'Spaghetti bolognese',
    course: 'dinner',
    prep: 15,
    cook: 40,
    cuisine: 'Italian',
    main: 'ground beef',
    diets: [],
    allergens: ['gluten', 'milk'],
    ingredients: '1 lb spaghetti\n1 lb ground beef\n1 onion\n2 carrots\n2 lb canned tomatoes\n1 cup parmesan',
    directions:
      'Brown the beef with onion and carrots.\nAdd the tomatoes and simmer for 30 minutes.\nServe over spaghetti with parmesan.',
  },
  {
    name: 'Sheet-pan chicken with potatoes',
    course: 'dinner',
    prep: 15,
    cook: 45,
    cuisine: 'American',
    main: 'chicken',
    diets: ['paleo'],
    allergens: [],
    ingredients: '8 chicken thighs\n2 lb potatoes\n1 lb carrots\n3 tbsp olive oil\n1 tbsp rosemary',
    directions:
      'Heat the oven to 425 °F.\nToss everything with oil and rosemary on one sheet.\nRoast for 45 minutes.',
  },
  {
    name: 'Beef tacos',
    course: 'dinner',
    prep: 15,
    cook: 15,
    cuisine: 'Mexican',
    main: 'ground beef',
    diets: [],
    allergens: ['gluten', 'milk'],
    ingredients:
      '12 taco shells\n1 lb ground beef\n1 lettuce\n2 tomatoes\n1 cup shredded cheese\n1 cup salsa',
    directions:
      'Fry the beef with cumin and chili powder.\nChop the vegetables.\nLet everybody fill their own tacos.',
  },
  {
    name: 'Lemon salmon with green beans',
    course: 'dinner',
    prep: 10,
    cook: 20,
    cuisine: 'Nordic',
    main: 'salmon',
    diets: ['pescatarian', 'low-carb', 'keto', 'paleo'],
    allergens: ['fish'],
    ingredients: '4 pieces salmon\n1 lb green beans\n2 lemons\n2 tbsp olive oil\n1 tbsp dill',
    directions:
      'Heat the oven to 400 °F.\nLay salmon and beans on a sheet with oil and lemon slices.\nBake for 15 minutes.',
  },
  {
    name: 'Vegetable curry with rice',
    course: 'dinner',
    prep: 15,
    cook: 25,
    cuisine: 'Indian',
    main: 'chickpeas',
    diets: ['vegan', 'vegetarian'],
    allergens: ['celery', 'mustard'],
    ingredients:
      '2 cups rice\n1 can chickpeas\n1 cauliflower\n2 tbsp curry paste\n1 can coconut milk\n2 cups spinach',
    directions:
      'Cook the rice.\nFry the curry paste, add cauliflower, chickpeas and coconut milk and simmer for 15 minutes.\nStir in the spinach.',
  },
  {
    name: 'Homemade pizza',
    course: 'dinner',
    prep: 20,
    cook: 15,
    cuisine: 'Italian',
    main: 'flour',
    diets: ['vegetarian'],
    allergens: ['gluten', 'milk'],
    ingredients: '1 pound pizza dough\n1 cup pasta sauce\n2 cups mozzarella\n1 bell pepper\n1 cup mushrooms',
    directions:
      'Heat the oven as hot as it gets.\nRoll out the dough and add sauce, cheese and toppings.\nBake for 12 minutes.',
  },
  {
    name: 'Chicken noodle soup',
    course: 'dinner',
    prep: 15,
    cook: 35,
    cuisine: 'American',
    main: 'chicken',
    diets: [],
    allergens: ['celery', 'egg', 'gluten'],
    ingredients: '2 chicken breasts\n8 cups broth\n3 carrots\n3 stalks celery\n2 cups noodles',
    directions:
      'Simmer the chicken in the broth for 20 minutes and shred it.\nAdd vegetables and noodles and cook until tender.',
  },
  {
    name: 'Fried rice with egg',
    course: 'dinner',
    prep: 10,
    cook: 15,
    cuisine: 'Chinese',
    main: 'rice',
    diets: ['vegetarian'],
    allergens: ['egg', 'gluten', 'soy'],
    ingredients: '4 cups rice\n4 eggs\n1 cup peas\n2 carrots\n3 tbsp soy sauce\n4 green onions',
    directions:
      'Fry the diced vegetables.\nPush aside and scramble the eggs.\nAdd cold cooked rice and soy sauce and fry until hot.',
  },
  {
    name: 'Black bean chili',
    course: 'dinner',
    prep: 15,
    cook: 35,
    cuisine: 'Mexican',
    main: 'black beans',
    diets: ['vegan', 'vegetarian'],
    allergens: [],
    ingredients:
      '2 cans black beans\n1 can kidney beans\n2 lb canned tomatoes\n1 onion\n2 bell peppers\n1 tbsp chili powder',
    directions: 'Soften onion and peppers.\nAdd everything else and simmer for half an hour.',
  },
  {
    name: 'Turkey burgers',
    course: 'dinner',
    prep: 15,
    cook: 15,
    cuisine: 'American',
    main: 'ground turkey',
    diets: [],
    allergens: ['gluten', 'milk', 'sesame'],
    ingredients: '1 lb ground turkey\n4 buns\n1 lettuce\n2 tomatoes\n4 slices sliced cheese',
    directions: 'Shape four patties and season them.\nFry for six minutes on each side.\nBuild the burgers.',
  },
  {
    name: 'Zucchini noodles with pesto',
    course: 'dinner',
    prep: 15,
    cook: 5,
    cuisine: 'Italian',
    main: 'zucchini',
    diets: ['vegetarian', 'low-carb', 'keto'],
    allergens: ['milk', 'nuts'],
    ingredients: '4 zucchini\n4 tbsp pesto\n1 cup cherry tomatoes\n1 cup parmesan',
    directions:
      'Cut the zucchini into ribbons.\nFry them for three minutes.\nToss with pesto, tomatoes and parmesan.',
  },
  {
    name: 'Shrimp stir-fry',
    course: 'dinner',
    prep: 15,
    cook: 10,
    cuisine: 'Thai',
    main: 'shrimp',
    diets: ['pescatarian', 'low-carb', 'paleo'],
    allergens: ['gluten', 'shellfish', 'soy'],
    ingredients: '1 lb shrimp\n1 broccoli\n2 bell peppers\n2 tbsp soy sauce\n1 tbsp ginger',
    directions:
      'Fry the vegetables over high heat.\nAdd shrimp, ginger and soy sauce and cook for four minutes.',
  },
  {
    name: 'Steak with roasted vegetables',
    course: 'dinner',
    prep: 15,
    cook: 25,
    cuisine: 'American',
    main: 'beef',
    diets: ['paleo', 'low-carb', 'keto'],
    allergens: [],
    ingredients: '4 beef steaks\n1 lb asparagus\n1 lb mushrooms\n3 tbsp olive oil',
    directions:
      'Roast the vegetables with oil for 20 minutes.\nSear the steaks for three minutes on each side and let them rest.',
  },
  {
    name: 'Tofu fajitas',
    course: 'dinner',
    prep: 15,
    cook: 15,
    cuisine: 'Mexican',
    main: 'tofu',
    diets: ['vegan', 'vegetarian'],
    allergens: ['gluten', 'soy'],
    ingredients: '1 lb tofu\n3 bell peppers\n1 onion\n8 tortillas\n1 cup salsa',
    directions:
      'Fry the tofu strips until crisp.\nAdd peppers and onion.\nServe with warm tortillas and salsa.',
  },
  {
    name: 'Chocolate chip cookies',
    course: 'baking',
    prep: 15,
    cook: 12,
    cuisine: 'American',
    main: 'flour',
    diets: ['vegetarian'],
    allergens: ['egg', 'gluten', 'milk', 'soy'],
    ingredients:
      '2 cups flour\n1 cup butter\n1 cup brown sugar\n2 eggs\n2 cups chocolate chips\n1 tsp baking soda',
    directions:
      'Cream butter and sugar, then beat in the eggs.\nStir in flour, soda and chocolate.\nBake spoonfuls at 375 °F for 12 minutes.',
  },
  {
    name: 'Banana bread',
    course: 'baking',
    prep: 15,
    cook: 55,
    cuisine: 'American',
    main: 'bananas',
    diets: ['vegetarian'],
    allergens: ['egg', 'gluten', 'milk'],
    ingredients: '3 bananas\n2 cups flour\n1 cup sugar\n2 eggs\n1 cup butter\n1 tsp baking soda',
    directions: 'Mash the bananas and mix in everything else.\nBake in a loaf tin at 350 °F for 55 minutes.',
  },
  {
    name: 'Apple crumble',
    course: 'baking',
    prep: 20,
    cook: 40,
    cuisine: 'British',
    main: 'apples',
    diets: ['vegetarian'],
    allergens: ['gluten', 'milk'],
    ingredients: '6 apples\n1 cup flour\n1 cup oatmeal\n1 cup sugar\n1 cup butter\n1 tsp cinnamon',
    directions:
      'Slice the apples into a dish.\nRub the rest into crumbs and scatter them on top.\nBake at 375 °F for 40 minutes.',
  },
  {
    name: 'Birthday sponge cake',
    course: 'baking',
    prep: 25,
    cook: 30,
    cuisine: 'British',
    main: 'flour',
    diets: ['vegetarian'],
    allergens: ['egg', 'gluten', 'milk'],
    ingredients: '2 cups flour\n1 cup butter\n1 cup sugar\n4 eggs\n1 cup jam\n1 cup heavy cream',
    directions:
      'Beat butter and sugar, then the eggs, and fold in the flour.\nBake in two tins at 350 °F for 30 minutes.\nFill with jam and whipped cream.',
  },
];

const duration = (minutes: number) => `PT${Math.floor(minutes / 60)}H${minutes % 60}M`;

export const toFields = (recipe: KnownRecipe, servings = 4): RecipeFields => ({
  photoUrl: null,
  ingredients: recipe.ingredients,
  directions: recipe.directions,
  servings: String(servings),
  prepTime: duration(recipe.prep),
  cookTime: duration(recipe.cook),
  totalTime: duration(recipe.prep + recipe.cook),
  mainIngredient: recipe.main,
  cuisine: recipe.cuisine,
  recipeLink: null,
  notes: null,
  tags: [],
});
