import type { ToolTemplate } from './toolTemplate.ts';

export interface FolderTemplate {
  id: string;
  name: string;
  emoji: string;
  background: string;
  /** A drawing of `backend/seed/pictures`. */
  cover?: string;
  description: string;
  /** Offered to new families right at the start. */
  onboarding: boolean;
  tools: readonly ToolTemplate[];
}

export const folderTemplates: readonly FolderTemplate[] = [
  {
    id: 'home',
    name: 'Home',
    emoji: '🏡',
    background: '#AED9CE',
    cover: 'cover-home',
    description: 'Chores, groceries and everything else that keeps the household going.',
    onboarding: true,
    tools: [
      { kind: 'EventList', name: 'Family calendar' },
      {
        kind: 'TaskList',
        name: 'Chores',
        items: ['🗑️ Take out the trash', '🧺 Do the laundry', '🧹 Vacuum downstairs', '🪴 Water the plants'],
      },
      { kind: 'ShoppingList', name: 'Groceries', items: ['milk', 'eggs', 'bread', 'bananas'] },
      {
        kind: 'CheckList',
        name: 'Before we leave the house',
        items: ['Windows closed', 'Stove off', 'Lights out', 'Keys in the bag'],
      },
      {
        kind: 'Note',
        name: 'Good to know',
        body: '<p><strong>Wi-Fi</strong></p><p>Network and password</p><p><strong>Emergency</strong></p><p>Doctor, neighbours, landlord</p>',
      },
    ],
  },
  {
    id: 'meals',
    name: 'Meals',
    emoji: '🍽️',
    background: '#F2CEA9',
    cover: 'cover-meals',
    description: 'Plan the week, and keep the recipes you love.',
    onboarding: true,
    tools: [
      { kind: 'MealPlan', name: 'Meal plan' },
      { kind: 'RecipeCollection', name: 'Family recipes', sections: { Dinners: [], Desserts: [] } },
    ],
  },
  {
    id: 'school',
    name: 'School year',
    emoji: '🎒',
    background: '#B8DEE5',
    cover: 'cover-school',
    description: 'Dates, supplies and notes for the school year.',
    onboarding: true,
    tools: [
      { kind: 'EventList', name: 'School calendar' },
      {
        kind: 'TaskList',
        name: 'To-dos',
        items: ['📝 Fill in the emergency card', '🏷️ Label jackets and lunch boxes', '🚌 Check the bus times'],
      },
      {
        kind: 'CheckList',
        name: 'Supplies',
        sections: {
          Writing: ['Pencils', 'Erasers', 'Markers', 'Glue sticks'],
          Paper: ['Notebooks', 'Folders', 'Index cards'],
          Bag: ['Lunch box', 'Water bottle', 'Gym clothes'],
        },
      },
      { kind: 'Note', name: 'Teachers and contacts', body: '<p>Class teacher</p><p>School office</p>' },
    ],
  },
  {
    id: 'vacation',
    name: 'Vacation',
    emoji: '🏖️',
    background: '#F1E4CC',
    cover: 'cover-beach',
    description: 'From the first idea to a packed car.',
    onboarding: true,
    tools: [
      { kind: 'EventList', name: 'Itinerary' },
      {
        kind: 'CheckList',
        name: 'Packing list',
        sections: {
          Documents: ['Passports', 'Tickets', 'Insurance cards'],
          Clothes: ['Underwear', 'Socks', 'Swimsuits', 'Rain jackets', 'Pyjamas'],
          Bathroom: ['Toothbrushes', 'Sunscreen', 'First-aid kit'],
          'For the ride': ['Snacks', 'Books', 'Chargers'],
        },
      },
      {
        kind: 'TaskList',
        name: 'Before we go',
        items: ['🏨 Book a place to stay', '🐈 Find somebody for the pets', '📬 Stop the mail'],
      },
      { kind: 'ExpenseList', name: 'Travel budget', metadata: { show_budget: true, budget_total: 0 } },
      { kind: 'WeatherForecast', name: '' },
    ],
  },
  {
    id: 'birthday',
    name: 'Birthday party',
    emoji: '🎂',
    background: '#E5ACA1',
    cover: 'cover-birthday',
    description: 'Guests, games and cake without the last-minute rush.',
    onboarding: true,
    tools: [
      {
        kind: 'TaskList',
        name: 'Party plan',
        items: [
          '💌 Send the invitations',
          '🎈 Decorate',
          '🎂 Order or bake the cake',
          '🎁 Fill the party bags',
        ],
      },
      { kind: 'CheckList', name: 'Guest list' },
      {
        kind: 'ShoppingList',
        name: 'Party shopping',
        items: ['birthday cake', 'candles', 'napkins', 'paper plates', 'lemonade', 'chips'],
      },
      {
        kind: 'Note',
        name: 'Games',
        body: '<ul><li>Treasure hunt</li><li>Musical chairs</li><li>Piñata</li></ul>',
      },
    ],
  },
  {
    id: 'holidays',
    name: 'Holidays',
    emoji: '🎄',
    background: '#B8CCA3',
    description: 'Gifts, cards and visits for the busiest weeks of the year.',
    onboarding: false,
    tools: [
      { kind: 'CheckList', name: 'Gift ideas', sections: { Children: [], Grandparents: [], Friends: [] } },
      { kind: 'ExpenseList', name: 'Gift budget', metadata: { show_budget: true, budget_total: 0 } },
      { kind: 'EventList', name: 'Visits and parties' },
      {
        kind: 'TaskList',
        name: 'To-dos',
        items: ['✉️ Write the cards', '🌲 Get the tree', '🍪 Bake cookies'],
      },
    ],
  },
  {
    id: 'new-baby',
    name: 'New baby',
    emoji: '👶',
    background: '#D9B8C3',
    description: 'Everything ready for the newest member of the family.',
    onboarding: false,
    tools: [
      {
        kind: 'CheckList',
        name: 'Hospital bag',
        sections: {
          'For the parents': ['ID and insurance card', 'Comfortable clothes', 'Slippers', 'Phone charger'],
          'For the baby': ['Bodysuits', 'Hat', 'Blanket', 'Car seat'],
        },
      },
      {
        kind: 'ShoppingList',
        name: 'Baby shopping',
        items: ['diapers', 'baby wipes', 'diaper cream', 'pacifiers'],
      },
      { kind: 'EventList', name: 'Appointments' },
      { kind: 'Note', name: 'Names we like', body: '' },
    ],
  },
  {
    id: 'pets',
    name: 'Pets',
    emoji: '🐾',
    background: '#B8DEE5',
    description: 'Who feeds whom, and when the vet is due.',
    onboarding: false,
    tools: [
      { kind: 'TaskList', name: 'Care', items: ['🦴 Feed', '🐕 Go for a walk', '🛁 Wash the bowls'] },
      { kind: 'EventList', name: 'Vet appointments' },
      { kind: 'ShoppingList', name: 'Pet supplies', items: ['pet food', 'treats', 'pet shampoo'] },
      { kind: 'Note', name: 'For the pet sitter', body: '<p>Food, habits, favourite places</p>' },
    ],
  },
  {
    id: 'moving',
    name: 'Moving house',
    emoji: '📦',
    background: '#F2CEA9',
    description: 'Eight weeks of lists, so that nothing stays behind.',
    onboarding: false,
    tools: [
      {
        kind: 'TaskList',
        name: 'Countdown',
        sections: {
          'Eight weeks before': ['Choose movers', 'Sort out the attic', 'Tell the school'],
          'Two weeks before': ['Change the address', 'Transfer the utilities', 'Pack what you rarely need'],
          'The last day': ['Read the meters', 'Clean', 'Hand over the keys'],
        },
      },
      {
        kind: 'CheckList',
        name: 'First-night box',
        items: ['Bedding', 'Towels', 'Kettle', 'Toilet paper', 'Tools'],
      },
      { kind: 'ExpenseList', name: 'Moving costs', metadata: { show_budget: true, budget_total: 0 } },
    ],
  },
  {
    id: 'camping',
    name: 'Camping trip',
    emoji: '🏕️',
    background: '#B8CCA3',
    description: 'Tent, stove and marshmallows: a weekend outside.',
    onboarding: false,
    tools: [
      {
        kind: 'CheckList',
        name: 'Gear',
        sections: {
          Sleeping: ['Tent', 'Sleeping bags', 'Mats', 'Headlamps'],
          Cooking: ['Stove', 'Gas', 'Pots', 'Matches', 'Dish soap'],
          Outside: ['Rain jackets', 'Bug spray', 'Map', 'First-aid kit'],
        },
      },
      { kind: 'ShoppingList', name: 'Food', items: ['hot dogs', 'buns', 'marshmallows', 'coffee', 'water'] },
      { kind: 'WeatherForecast', name: '' },
    ],
  },
];
