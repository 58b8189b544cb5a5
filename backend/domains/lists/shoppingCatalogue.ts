// What households commonly buy, by the shelf on which it stands.
import type { ShoppingListCategory, ShoppingListItem } from '../../types.generated.ts';

const shelves: Record<string, string> = {
  Produce:
    'apples, apricots, artichokes, arugula, asparagus, avocados, baby carrots, bananas, basil, bean sprouts, beets, bell peppers, blackberries, blueberries, broccoli, brussels sprouts, butternut squash, cabbage, cantaloupe, carrots, cauliflower, celery, cherries, cherry tomatoes, chives, cilantro, clementines, corn on the cob, cucumbers, eggplant, fennel, figs, garlic, ginger, grapefruit, grapes, green beans, green onions, kale, kiwis, leeks, lemons, lettuce, limes, mangoes, mint, mushrooms, nectarines, onions, oranges, parsley, peaches, pears, peas, pineapple, plums, potatoes, pumpkin, radishes, raspberries, red onions, rosemary, salad mix, shallots, spinach, strawberries, sweet potatoes, thyme, tomatoes, watermelon, zucchini',
  Dairy:
    'butter, buttermilk, cheddar cheese, chocolate milk, cottage cheese, cream cheese, eggs, feta cheese, goat cheese, greek yogurt, half and half, heavy cream, lactose-free milk, mascarpone, mozzarella, oat milk, parmesan, ricotta, shredded cheese, sliced cheese, skim milk, sour cream, soy milk, string cheese, whipped cream, whole milk, yogurt',
  'Meat & Seafood':
    'bacon, beef steaks, chicken breasts, chicken thighs, chicken wings, cod, ground beef, ground turkey, ham, hot dogs, lamb chops, pork chops, pork tenderloin, pulled pork, salami, salmon, sausages, shrimp, sliced turkey, smoked salmon, tilapia, tofu, tuna steaks, whole chicken',
  Bakery:
    'bagels, baguette, birthday cake, bread, breadcrumbs, buns, croissants, dinner rolls, english muffins, muffins, naan, pie crust, pita bread, pizza dough, sandwich bread, sourdough bread, tortillas, whole wheat bread, wraps',
  Pantry:
    'almond butter, baking powder, baking soda, balsamic vinegar, barbecue sauce, black beans, black pepper, broth, brown rice, brown sugar, canned corn, canned tomatoes, canned tuna, cereal, chickpeas, chili powder, chocolate chips, cinnamon, coconut milk, cornstarch, couscous, cumin, curry paste, flour, granola, honey, hot sauce, jam, ketchup, kidney beans, lasagna noodles, lentils, maple syrup, mayonnaise, mustard, noodles, oatmeal, olive oil, olives, oregano, pancake mix, paprika, pasta, pasta sauce, peanut butter, pesto, pickles, powdered sugar, quinoa, raisins, rice, salad dressing, salsa, salt, salt & pepper, sesame oil, soup, soy sauce, spaghetti, sugar, taco shells, tomato paste, vanilla extract, vegetable oil, vinegar, yeast',
  Snacks:
    'almonds, applesauce, candy, cashews, chips, chocolate, cookies, crackers, dried fruit, fruit snacks, granola bars, gum, hummus, marshmallows, nuts, peanuts, popcorn, pretzels, rice cakes, tortilla chips, trail mix, walnuts',
  Frozen:
    'chicken nuggets, fish sticks, french fries, frozen berries, frozen peas, frozen pizza, frozen vegetables, frozen waffles, ice, ice cream, ice pops, sorbet',
  Drinks:
    'apple juice, beer, coffee, coffee beans, cola, hot chocolate, iced tea, lemonade, orange juice, sparkling water, sports drinks, tea, tonic water, water, wine',
  Household:
    'aluminum foil, batteries, candles, dish soap, dishwasher tablets, fabric softener, garbage bags, glass cleaner, laundry detergent, light bulbs, matches, napkins, paper plates, paper towels, parchment paper, plastic wrap, sandwich bags, sponges, stain remover, toilet cleaner, toilet paper, vacuum bags',
  'Health & Beauty':
    'bandages, body lotion, body wash, conditioner, contact lens solution, cotton swabs, deodorant, floss, hair ties, hand soap, ibuprofen, lip balm, mouthwash, razors, shampoo, shaving cream, sunscreen, tampons, tissues, toothbrushes, toothpaste, vitamins',
  Baby: 'baby food, baby shampoo, baby wipes, diaper cream, diapers, formula, pacifiers',
  Pets: 'cat food, cat litter, dog food, dog treats, pet shampoo',
};

const toId = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, '-');

export const categories: ShoppingListCategory[] = [...Object.keys(shelves), 'Other'].map((name) => ({
  id: toId(name),
  name,
}));

const catalogue: (ShoppingListItem & { name: string })[] = Object.entries(shelves).flatMap(([shelf, names]) =>
  names.split(', ').map((name) => ({ id: toId(name), name, category: { id: toId(shelf), name: shelf } })),
);

/** Items with the text in their name; those that begin with it come first, then those with a word that does. */
export function searchCatalogue(text: string): ShoppingListItem[] {
  const wanted = text.trim().toLowerCase();
  const rank = (name: string) => (name.startsWith(wanted) ? 0 : name.includes(` ${wanted}`) ? 1 : 2);
  return catalogue
    .filter(({ name }) => name.includes(wanted))
    .sort((a, b) => rank(a.name) - rank(b.name) || a.name.length - b.name.length);
}

export function categoryOf(name: string): string {
  const wanted = name.trim().toLowerCase();
  const found = catalogue.find((item) => item.name === wanted || item.name === `${wanted}s`);
  return found?.category?.name ?? 'Other';
}
