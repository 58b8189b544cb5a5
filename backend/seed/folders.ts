// The demo family's folders, around the present day.
import { editFolder, removeFolder } from '../domains/folders/folders.ts';
import { addTool } from '../domains/folders/toolTemplate.ts';
import { addItems } from '../domains/lists/items.ts';
import { knownRecipes, toFields } from '../domains/recipes/knownRecipes.ts';
import { addStack } from '../domains/tools/stacks.ts';
import { setMark, updateTool } from '../domains/tools/tools.ts';
import type { Person, RecipeFields } from '../records.ts';
import type { Store } from '../storage/store.ts';
import { type DemoFamily, firstFolder } from './people.ts';
import { addCover, addPublicPicture } from './pictures.ts';
import { addFitWeek, addHomeWeek, addSchoolWeek, pause } from './week.ts';
import { Writer } from './writer.ts';

const recipePictures: Partial<Record<string, string>> = {
  'Buttermilk pancakes': 'recipe-pancakes',
  'Spaghetti bolognese': 'recipe-spaghetti',
  'Beef tacos': 'recipe-tacos',
  'Chicken noodle soup': 'recipe-soup',
  'Chocolate chip cookies': 'recipe-cookies',
  'Avocado toast with tomatoes': 'recipe-toast',
  'Banana smoothie bowls': 'recipe-smoothie',
  'Chicken wraps': 'recipe-wraps',
  'Tuna pasta salad': 'recipe-salad',
  'Vegetable curry with rice': 'recipe-curry',
  'Black bean chili': 'recipe-chili',
  'Zucchini noodles with pesto': 'recipe-zucchini',
  'Steak with roasted vegetables': 'recipe-steak',
  'Apple crumble': 'recipe-crumble',
};

const weeklyRule = (start: string, day: string) =>
  `DTSTART:${start.replace(/[-:]|\.\d+/g, '')}\nRRULE:FREQ=WEEKLY;BYDAY=${day}`;

/** What the family has written into its recipes. */
const recipeChanges: Partial<Record<string, Partial<RecipeFields>>> = {
  'Spaghetti bolognese': {
    ingredients:
      '(Sauce)\n1 lb ground beef\n1 onion\n2 carrots\n2 lb canned tomatoes\n(To serve)\n1 lb spaghetti\n1 cup parmesan',
    notes: 'Leo likes it without onions. Freezes well, so we always cook twice as much.',
    recipeLink: 'https://example.com/recipes/spaghetti-bolognese',
    tags: ['Kids', 'Freezer'],
  },
};

export function seedFolders(store: Store, family: DemoFamily, now: Date): void {
  const { nora, sam, maya, rose, leo } = family;
  const everybody = [nora, sam, maya, rose, leo];
  const { context } = new Writer(store, nora, now, 150);
  const first = firstFolder(context, everybody);
  archive(new Writer(store, nora, now, 120), [nora, sam, maya, leo]);
  health(new Writer(store, sam, now, 60), family);
  trip(new Writer(store, sam, now, 12), family);
  birthday(new Writer(store, nora, now, 9), family);
  sport(new Writer(store, maya, now, 30), family);
  school(new Writer(store, nora, now, 20), family);
  meals(new Writer(store, nora, now, 40), everybody);
  home(new Writer(store, nora, now, 1), family, everybody);
  awayFromHome(new Writer(store, nora, now), [nora, sam, maya, leo]);
  removeFolder(context, first);
  readMost(store, everybody);
}

/** Leaves a handful of news in each feed. */
function readMost(store: Store, people: Person[]): void {
  const readBy = people.map(({ id }) => id);
  const activities = store.table('activities').all();
  for (const { id } of activities.slice(0, -4)) store.table('activities').update(id, { readBy });
}

function home(by: Writer, family: DemoFamily, everybody: Person[]): void {
  const { nora, sam, maya, rose, leo } = family;
  const folder = by.folder('🏡 Home', '#AED9CE', everybody, 'Chores, groceries and the family calendar');
  addCover(by.context.store, folder, 'cover-home', nora);
  const calendar = by.list(folder, { kind: 'EventList', name: 'Family calendar' });
  by.event(calendar, '🦷 Dentist', by.workday(0), '16:30', '17:15', [leo, nora], 'Dr. Hale, 12 Elm Street');
  by.event(calendar, '🍝 Dinner at Grandma’s', by.next(5), '18:00', '20:30', everybody, '4 Orchard Lane');
  by.event(calendar, '🚗 Car inspection', by.workday(6), '17:15', '18:00', [sam], 'Miller’s Garage');
  by.event(calendar, '🚲 Ride to the lake', by.next(6), '15:00', '17:00', [nora, sam, maya, leo]);
  by.allDay(calendar, '🧓 Rose visits Aunt June', 8, 3, [rose]);
  by.weekly(calendar, '🗓️ Family meeting', 'SU', '17:00', '17:30', everybody);
  by.weekly(calendar, '🧘 Yoga', 'WE', '19:00', '20:00', [nora], { location: 'Community centre' });

  const groceries = by.list(folder, {
    kind: 'ShoppingList',
    name: 'Groceries',
    items: [
      ...['milk', 'eggs', 'yogurt', 'bananas', 'apples', 'spinach', 'cherry tomatoes', 'sourdough bread'],
      ...['pasta', 'olive oil', 'coffee beans', 'dishwasher tablets', 'toilet paper'],
    ],
  });
  const wanted = by.context.store.table('items').where('listId', groceries.id);
  by.done(wanted, 1, 7);
  const milk = wanted[0];
  if (milk) by.context.store.table('items').update(milk.id, { numberOf: '2', measurement: 'Gallons' });

  const chores = by.list(folder, { kind: 'TaskList', name: 'Chores' });
  const todos = by.todos(chores, [
    ['💡 Replace the hallway bulb', -2, sam],
    ['📦 Return the parcel', 0, nora],
    ['🧾 Pay the electricity bill', '1 12:00', nora],
    ['🪟 Wash the kitchen windows', 5, maya],
    ['🚲 Fix Leo’s bike', by.next(6), sam],
    ['🛋️ Call about the sofa', null],
    ['🧯 Test the smoke alarms', -4, sam],
  ]);
  by.done(todos, 6);
  by.repeat(chores, '🗑️ Take out the trash', 'FREQ=WEEKLY;BYDAY=TU', by.next(2) - 28, [maya], '19:00');
  by.repeat(chores, '🪴 Water the plants', 'FREQ=DAILY;INTERVAL=3', -9, [leo]);
  by.repeat(chores, '🍽️ Empty the dishwasher', 'FREQ=DAILY', -20, [maya], '17:00');

  const note = addTool(by.context, folder.id, {
    kind: 'Note',
    name: 'For the babysitter',
    body: '<p><strong>Bedtime</strong></p><ul><li>Leo: half past seven, two stories</li><li>Maya: phone off at nine</li></ul><p><strong>Numbers</strong></p><p>Nora is at the theatre, Rose lives around the corner and has a key.</p>',
  });
  const leaving = by.list(folder, {
    kind: 'CheckList',
    name: 'Before we leave the house',
    items: ['Windows closed', 'Stove off', 'Lights out', 'Keys in the bag', 'Cat inside'],
  });
  const week = by.list(folder, { kind: 'EventList', name: 'Every week' });
  addHomeWeek(by, week, family);
  // Tools that belong together lie in a subfolder.
  const subfolder = addStack(by.context.store, folder.id, 'Good to know');
  for (const [sortOrder, tool] of [note, leaving, week].entries()) {
    by.context.store.table('stacks').delete(tool.stackId);
    updateTool(by.context.store, tool.id, { stackId: subfolder.id, sortOrder });
  }
  for (const tool of [groceries, calendar])
    setMark(by.context, tool.id, { favorite: true, favoriteAt: by.context.now().toISOString() });
  editFolder(by.context, {
    discussionId: folder.id,
    reminderInput: {
      reminderRrule: weeklyRule(by.at(by.next(0), '18:00'), 'SU'),
      reminderBody: 'Look at the week together',
      reminderUserIds: [nora.id, sam.id],
    },
  });
}

function meals(by: Writer, everybody: Person[]): void {
  const folder = by.folder('🍽️ Meals', '#F2CEA9', everybody, 'What we cook, and when');
  addCover(by.context.store, folder, 'cover-meals', by.context.viewer);
  const box = by.list(folder, {
    kind: 'RecipeCollection',
    name: 'Family recipes',
    sections: { Dinners: [], Breakfast: [], Baking: [] },
  });
  const sections = by.context.store.table('sections').where('listId', box.id);
  const shelf = { dinner: 0, lunch: 0, breakfast: 1, baking: 2 };
  const recipes = addItems(
    by.context,
    box,
    knownRecipes
      .filter((_, index) => index % 2 === 0)
      .map((recipe) => {
        const picture = recipePictures[recipe.name];
        const photoUrl = picture ? addPublicPicture(by.context.store, picture, by.context.viewer) : null;
        return {
          name: recipe.name,
          sectionId: sections[shelf[recipe.course]]?.id ?? null,
          recipe: { ...toFields(recipe), ...recipeChanges[recipe.name], photoUrl },
        };
      }),
  );
  const plan = by.list(folder, { kind: 'MealPlan', name: 'Meal plan' });
  const breakfast = recipes.find(({ name }) => name === 'Buttermilk pancakes');
  const dinners = recipes.filter(({ sectionId }) => sectionId === sections[0]?.id);
  addItems(by.context, plan, [
    ...dinners.slice(0, 7).map(({ id, name }, index) => ({
      name,
      startDate: by.day(index - 1),
      meal: { category: 'dinner' as const, recipeId: id, recipeLink: null },
    })),
    {
      name: 'Leftovers',
      startDate: by.day(6),
      meal: { category: 'dinner', recipeId: null, recipeLink: null },
    },
    {
      name: 'Buttermilk pancakes',
      startDate: by.day(3),
      meal: { category: 'breakfast', recipeId: breakfast?.id ?? null, recipeLink: null },
    },
  ]);
  by.context.store.table('lists').update(plan.id, {
    metadata: { reminder: weeklyRule(by.at(by.next(0), '17:00'), 'SU') },
    reminderUserIds: everybody.slice(0, 2).map(({ id }) => id),
    reminderTimeZone: by.context.viewer.timeZone,
    preference: {
      id: `${plan.id} preference`,
      diet: ['classic'],
      allergies: ['Walnuts'],
      dislikes: ['Mushrooms'],
      numberOfAdults: 3,
      numberOfChildren: 2,
    },
  });
}

function school(by: Writer, family: DemoFamily): void {
  const { nora, sam, maya, leo } = family;
  const folder = by.folder('🎒 School', '#B8DEE5', [nora, sam, maya, leo], 'Dates, homework and forms');
  addCover(by.context.store, folder, 'cover-school', nora);
  const calendar = by.list(folder, { kind: 'EventList', name: 'School calendar' });
  by.event(calendar, '👩‍🏫 Parent-teacher evening', by.next(4), '18:00', '18:40', [nora, sam], 'Room 204');
  by.event(calendar, '🧪 Chemistry test', by.next(1), '10:00', '10:45', [maya]);
  by.allDay(calendar, '🏫 No school', by.next(5) + 7, 1, [maya, leo]);
  addSchoolWeek(by, calendar, family);
  pause(by, by.context.store.table('eventSeries').where('listId', calendar.id), by.next(5) + 7, 1);
  const todos = by.list(folder, { kind: 'TaskList', name: 'Homework and forms' });
  by.todos(todos, [
    ['📝 Sign the trip form', 0, nora],
    ['📚 Read chapters 4 and 5', '1 18:00', maya],
    ['🦕 Bring a dinosaur book', 2, leo, sam],
    ['🧮 Math worksheet', -1, maya],
  ]);
  by.list(folder, {
    kind: 'CheckList',
    name: 'Supplies',
    sections: {
      Maya: ['Graph paper', 'Calculator batteries', 'Blue folder'],
      Leo: ['Glue sticks', 'Spare clothes', 'Rain boots'],
    },
  });
}

function birthday(by: Writer, { nora, sam, maya, rose, leo }: DemoFamily): void {
  const folder = by.folder(
    '🎂 Leo turns six',
    '#E5ACA1',
    [nora, sam, maya, rose],
    'It’s a surprise: not a word to Leo',
  );
  addCover(by.context.store, folder, 'cover-birthday', nora);
  const party = by.next(6) + 7;
  const dates = by.list(folder, { kind: 'EventList', name: 'The big day' });
  const family = [nora, sam, maya, rose, leo];
  by.guests(by.event(dates, '🎉 Birthday party', party, '14:00', '17:00', family, 'Our garden'), {
    'priya@example.com': { answer: 'yes', note: 'Anil is allergic to nuts.' },
    'tom@example.com': { answer: 'maybe' },
    'grace@example.com': { answer: 'no', note: 'We are away that weekend. Have fun!' },
    'omar@example.com': { answer: 'other', time: `${by.day(party)}T15:00` },
    'lucy@example.com': undefined,
  });
  const plan = by.list(folder, { kind: 'TaskList', name: 'Party plan' });
  const todos = by.todos(plan, [
    ['💌 Send the invitations', -3, nora],
    ['🎈 Order balloons', 2, maya],
    ['🎂 Bake the cake', party - 1, rose],
    ['🎲 Plan the treasure hunt', party - 2, sam, maya],
    ['🎁 Wrap the scooter', party - 1, sam],
  ]);
  by.done(todos, 0);
  by.list(folder, {
    kind: 'CheckList',
    name: 'Guest list',
    items: ['Ava', 'Noah', 'Mia', 'Theo', 'Lily', 'Omar', 'Cousin Ben'],
  });
  const budget = by.list(folder, {
    kind: 'ExpenseList',
    name: 'Budget',
    metadata: { budget_total: 250, show_budget: true, currency: 'USD' },
  });
  addItems(by.context, budget, [
    { name: 'Scooter', amount: 89.9 },
    { name: 'Balloons and garlands', amount: 24.5 },
    { name: 'Party bags', amount: 31 },
    { name: 'Snacks and drinks', amount: 42.35 },
  ]);
}

const tripStart = (by: Writer): number => by.next(6) + 21;

/** What travellers do every week waits for them, except what everybody does together. */
function awayFromHome(by: Writer, travellers: Person[]): void {
  const ids = travellers.map(({ id }) => id);
  const series = by.context.store
    .table('eventSeries')
    .all()
    .filter(({ userIds }) => userIds.length <= ids.length && userIds.some((id) => ids.includes(id)));
  pause(by, series, tripStart(by), 8);
}

function trip(by: Writer, { nora, sam, maya, leo }: DemoFamily): void {
  const folder = by.folder('🏖️ Beach week', '#F1E4CC', [nora, sam, maya, leo], 'Seven days by the sea');
  addCover(by.context.store, folder, 'cover-beach', sam);
  const start = tripStart(by);
  const itinerary = by.list(folder, { kind: 'EventList', name: 'Itinerary' });
  by.allDay(itinerary, '🏖️ Beach week', start, 8, [nora, sam, maya, leo]);
  by.event(itinerary, '🚗 Leave home', start, '07:00', '11:30', [nora, sam, maya, leo]);
  by.idea(itinerary, '🪁 Fly the big kite', [leo, sam]);
  by.event(itinerary, '🐋 Whale watching', start + 3, '10:00', '13:00', [nora, sam, maya, leo], 'Pier 2');
  by.list(folder, {
    kind: 'CheckList',
    name: 'Packing list',
    sections: {
      Documents: ['Driving licences', 'Insurance cards', 'House key for Rose'],
      Clothes: ['Swimsuits', 'Rain jackets', 'Sweaters for the evening', 'Sandals'],
      Bathroom: ['Sunscreen', 'Toothbrushes', 'After-sun lotion'],
      'For the car': ['Snacks', 'Audio books', 'Motion sickness pills'],
    },
  });
  const todos = by.list(folder, { kind: 'TaskList', name: 'Before we go' });
  by.todos(todos, [
    ['🏠 Pay the rest for the cottage', 6, sam],
    ['🐈 Ask Rose to feed the cat', 10, nora],
    ['📬 Stop the mail', start - 4, nora],
  ]);
  addTool(by.context, folder.id, {
    kind: 'WeatherForecast',
    name: 'Cape May',
    metadata: {
      placeId: 'cape-may',
      name: 'Cape May',
      description: 'Cape May, New Jersey',
      latitude: 38.9351,
      longitude: -74.906,
    },
  });
}

function sport(by: Writer, { sam, maya, leo }: DemoFamily): void {
  const folder = by.folder('⚽ Soccer', '#B8CCA3', [maya, sam, leo], 'Training, games and who drives');
  addCover(by.context.store, folder, 'cover-soccer', maya);
  const games = by.list(folder, { kind: 'EventList', name: 'Games and training' });
  by.weekly(games, '⚽ Maya’s training', 'TU,TH', '17:30', '19:00', [maya], { location: 'Field 3' });
  by.event(games, '🏆 Home game', by.next(6), '11:00', '12:45', [maya, sam, leo], 'Stadium, Field 1');
  by.list(folder, {
    kind: 'CheckList',
    name: 'Sports bag',
    items: ['Cleats', 'Shin guards', 'Jersey', 'Water bottle', 'Hair tie'],
  });
}

function health(by: Writer, family: DemoFamily): void {
  const { nora, sam, rose } = family;
  const folder = by.folder('🩺 Health', '#D9B8C3', [sam, nora, rose], 'Appointments, medicine and insurance');
  addCover(by.context.store, folder, 'cover-health', sam);
  by.guide(folder);
  const calendar = by.list(folder, { kind: 'EventList', name: 'Appointments' });
  by.event(calendar, '👓 Eye doctor', by.next(5), '11:15', '11:45', [rose, sam], '88 Main Street');
  addFitWeek(by, by.list(folder, { kind: 'EventList', name: 'Staying fit' }), family);
  const medicine = by.list(folder, { kind: 'TaskList', name: 'Medicine' });
  by.repeat(medicine, '💊 Blood pressure pill', 'FREQ=DAILY', -30, [rose], '08:00');
  by.todos(medicine, [['🧾 Send in the dentist’s bill', 3, nora]]);
  addTool(by.context, folder.id, {
    kind: 'Note',
    name: 'Insurance',
    body: '<p>Call first, then visit. Bills go in within 90 days.</p>',
  });
}

function archive(by: Writer, members: Person[]): void {
  const folder = by.folder('🏕️ Camping last summer', '#B8CCA3', members, 'Three nights at the lake');
  addCover(by.context.store, folder, 'cover-camping', by.context.viewer);
  by.list(folder, {
    kind: 'CheckList',
    name: 'Gear',
    items: ['Tent', 'Sleeping bags', 'Stove', 'Headlamps'],
  });
  editFolder(by.context, { discussionId: folder.id, discussionInput: { archived: true } });
}
