import type { Allergen } from '../recipes/knownRecipes.ts';

/** What people write for them. */
const words: Record<Allergen, string> = {
  celery: 'celery|celeriac',
  egg: 'egg|mayonnaise',
  fish: 'fish|sea ?food|salmon|tuna|cod|anchovy|anchovies',
  gluten: 'gluten|wheat|c(o)?eliac|flour|bread|pasta|barley|rye|oat|spelt',
  milk: 'milk|dairy|lactose|casein|whey|cheese|butter|cream|yog(h)?urt',
  mustard: 'mustard',
  nuts: 'nut|almond|walnut|hazelnut|cashew|pistachio|pecan|macadamia',
  peanuts: 'nut|peanut',
  sesame: 'sesame|tahini',
  shellfish: 'shell ?fish|sea ?food|crustacean|shrimp|prawn|crab|lobster|mussel|oyster|clam',
  soy: 'soy|soya|soybean|tofu',
};

/** What recipes can be checked for when somebody is allergic to this; nothing if they say nothing about it. */
export const allergensIn = (allergy: string): Allergen[] =>
  (Object.keys(words) as Allergen[]).filter((allergen) =>
    new RegExp(`\\b(${words[allergen]})s?\\b`, 'i').test(allergy),
  );
