import { fold } from '../../../src/core/texts/fold.ts';
import type { ShoppingListCategory, ShoppingListItem } from '../../types.generated.ts';

/** What households buy, by the shelf on which it stands; what they buy most often comes first. */
const shelves: Record<string, string> = {
  Produce:
    'bananas, apples, tomatoes, potatoes, onions, carrots, salad, lettuce, oranges, cucumbers, fruit, vegetables, strawberries, lemons, grapes, avocados, broccoli, garlic, bell peppers, mushrooms, spinach, blueberries, sweet potatoes, pears, corn, peppers, celery, peas, cherry tomatoes, limes, raspberries, zucchini, green beans, clementines, peaches, watermelon, ginger, cauliflower, cabbage, veggies, melon, berries, cherries, kiwis, mangoes, pineapple, green onions, red onions, baby carrots, basil, parsley, cilantro, coriander, kale, asparagus, eggplant, plums, herbs, salad mix, courgettes, aubergines, spring onions, beetroot, beets, leeks, pumpkin, squash, butternut squash, mint, nectarines, apricots, blackberries, brussels sprouts, corn on the cob, grapefruit, cantaloupe, radishes, rosemary, thyme, chives, arugula, rocket, artichokes, bean sprouts, fennel, figs, shallots, chillies, jalapeños, dill, tangerines, satsumas, turnips, parsnips, bok choy, flowers',
  Dairy:
    'milk, eggs, butter, cheese, yogurt, cream, cream cheese, shredded cheese, sour cream, sliced cheese, whole milk, oat milk, cheddar cheese, mozzarella, parmesan, greek yogurt, string cheese, cottage cheese, heavy cream, skim milk, almond milk, soy milk, lactose-free milk, half and half, whipped cream, chocolate milk, feta cheese, yoghurt, cheddar, feta, ricotta, goat cheese, buttermilk, margarine, mascarpone, crème fraîche, halloumi, brie, custard, creamer',
  'Meat & Seafood':
    'chicken, chicken breasts, ground beef, ham, bacon, sausages, salmon, fish, beef, turkey, steak, chicken thighs, mince, lunch meat, pork, shrimp, hot dogs, burgers, meat, salami, tuna, pork chops, whole chicken, ground turkey, sliced turkey, cold cuts, deli meat, chicken wings, tofu, meatballs, prawns, pepperoni, lamb, lamb chops, beef steaks, pork tenderloin, pulled pork, cod, smoked salmon, tilapia, tuna steaks, ribs, chorizo, seafood',
  Bakery:
    'bread, bagels, buns, tortillas, rolls, wraps, muffins, croissants, cake, sandwich bread, birthday cake, baguette, english muffins, pita bread, whole wheat bread, toast, sourdough bread, dinner rolls, hamburger buns, hot dog buns, donuts, naan, pizza dough, breadcrumbs, pie crust, pie, pitta, crumpets, cupcakes, pastries',
  Pantry:
    'pasta, rice, cereal, sugar, flour, peanut butter, salt, olive oil, oil, pasta sauce, ketchup, soup, jam, honey, oatmeal, spaghetti, tomato sauce, pepper, mayonnaise, mustard, beans, noodles, canned tomatoes, black beans, canned tuna, broth, maple syrup, salad dressing, vegetable oil, vinegar, soy sauce, salsa, baking powder, baking soda, brown sugar, chocolate chips, cinnamon, chickpeas, coconut milk, lentils, raisins, oats, granola, pancake mix, tomato paste, stock, stock cubes, yeast, vanilla extract, pickles, olives, pesto, black pepper, mac and cheese, spices, mayo, sauce, gravy, syrup, vanilla, muesli, porridge, hot sauce, barbecue sauce, canned corn, baked beans, kidney beans, brown rice, powdered sugar, cornstarch, taco shells, balsamic vinegar, sesame oil, lasagna noodles, paprika, oregano, cumin, chili powder, curry paste, curry powder, garlic powder, almond butter, couscous, quinoa, salt & pepper, nutella, marmalade, sprinkles, gelatin, ramen',
  Snacks:
    'chips, crackers, cookies, chocolate, popcorn, granola bars, nuts, snacks, candy, pretzels, fruit snacks, hummus, applesauce, tortilla chips, gum, almonds, trail mix, crisps, biscuits, sweets, marshmallows, peanuts, rice cakes, dried fruit, cashews, walnuts, guacamole, dip, brownies, houmous, lollipops, protein bars, beef jerky',
  Frozen:
    'ice cream, pizza, frozen pizza, fries, chicken nuggets, frozen vegetables, frozen peas, frozen berries, fish sticks, french fries, ice, frozen waffles, ice pops, fish fingers, waffles, popsicles, ice cubes, sorbet, nuggets, oven chips, tater tots',
  Drinks:
    'water, coffee, juice, orange juice, tea, apple juice, beer, wine, soda, sparkling water, lemonade, cola, coke, sports drinks, hot chocolate, coffee beans, iced tea, juice boxes, tonic water, coffee pods, smoothies, ginger ale, cocoa, drinks',
  Household:
    'toilet paper, paper towels, laundry detergent, dish soap, garbage bags, trash bags, dishwasher tablets, napkins, batteries, sponges, aluminum foil, light bulbs, plastic wrap, sandwich bags, bin bags, candles, fabric softener, coffee filters, cleaning spray, bleach, foil, detergent, parchment paper, paper plates, stain remover, toilet cleaner, glass cleaner, matches, vacuum bags, kitchen roll, toilet roll, loo roll, washing powder, washing up liquid, dishwasher salt, cling film, baking paper, freezer bags, aluminium foil, rubber gloves, disinfectant, air freshener, tape, glue, paper cups, straws, wrapping paper, birthday card, stamps',
  'Health & Beauty':
    'shampoo, toothpaste, soap, tissues, hand soap, deodorant, conditioner, toothbrushes, body wash, sunscreen, bandages, band-aids, tampons, pads, vitamins, razors, ibuprofen, lotion, shower gel, floss, mouthwash, cotton swabs, plasters, body lotion, lip balm, sun cream, cough syrup, cotton pads, cotton balls, cotton wool, hair ties, shaving cream, contact lens solution, hand cream, hand sanitizer, bug spray, hair gel, paracetamol, aspirin, painkillers, medicine, cough drops, thermometer, make-up',
  Baby: 'diapers, baby wipes, wipes, baby food, formula, nappies, diaper cream, baby shampoo, pacifiers, baby lotion, baby milk, bibs, nappy cream',
  Pets: 'dog food, cat food, cat litter, dog treats, pet food, treats, cat treats, pet shampoo, poop bags, bird seed, fish food, hay',
};

const toId = (name: string) => name.toLowerCase().replace(/[^a-z]+/g, '-');

export const categories: ShoppingListCategory[] = [...Object.keys(shelves), 'Other'].map((name) => ({
  id: toId(name),
  name,
}));

/** One text without blanks: people type "icecream", "ice-cream" and "ice cream". */
const joined = (words: readonly string[]) => fold(words.join(''));

const catalogue = Object.entries(shelves).flatMap(([shelf, names]) =>
  names.split(', ').map((name, place, all) => {
    const item: ShoppingListItem = { id: toId(name), name, category: { id: toId(shelf), name: shelf } };
    const words = name.split(' ');
    return {
      item,
      shelf,
      place: place / all.length,
      beginnings: words.map((_, index) => joined(words.slice(index))),
    };
  }),
);
const shelfOf = new Map(catalogue.map(({ beginnings: [name], shelf }) => [name, shelf]));

/** Items that begin with a text, and then those with a word that does; what is bought most often comes first. */
export function searchCatalogue(text: string): ShoppingListItem[] {
  const wanted = joined(text.split(/\s+/));
  return catalogue
    .map((entry) => ({
      ...entry,
      word: entry.beginnings.findIndex((beginning) => beginning.startsWith(wanted)),
    }))
    .filter(({ word }) => word >= 0)
    .sort((a, b) => Math.sign(a.word) - Math.sign(b.word) || a.place - b.place)
    .map(({ item }) => item);
}

/** Where something stands whatever it is. */
const WAYS: readonly [RegExp, string][] = [
  [/^frozen /i, 'Frozen'],
  [/^(canned|tinned) /i, 'Pantry'],
  [/^(dog|cat|pet|puppy|kitten) /i, 'Pets'],
];
const AMOUNT = /\d[\d.,/]*(?:\s*(?:%|x|l|ml|g|kg|oz|lbs?|gal|pints?|packs?)(?!\p{L}))?/giu;
const REMARK = /[(,].*| (for|with|without|from) .*/i;

/** The shelf of an item, in one or many. */
const shelfOfWords = (words: readonly string[]): string | undefined => {
  const name = joined(words);
  const forms = [name, `${name}s`, `${name}es`, name.replace(/y$/, 'ies'), name.replace(/s$/, '')];
  return forms.map((form) => shelfOf.get(form)).find(Boolean);
};

/** No item of the catalogue has more. */
const MOST_WORDS = 5;

/** The shelf for what people write down: "2 l organic milk" stands where milk does. */
export function shelfFor(text: string): string | undefined {
  const name = text.replace(AMOUNT, ' ').replace(REMARK, '').trim();
  const words = name.split(/\s+/);
  const way = WAYS.find(([pattern]) => pattern.test(name))?.[1];
  const ends = words.slice(-MOST_WORDS).map((_, index, last) => last.slice(index));
  return shelfOfWords(words) ?? way ?? ends.map(shelfOfWords).find(Boolean);
}

export const categoryOf = (text: string): string => shelfFor(text) ?? 'Other';
