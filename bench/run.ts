// "npm run bench": the figures that matter to a family, each beside a reference measured in the same run. Names limit
// it to some parts: "npm run bench calendar".
import { backend } from './backend.ts';
import { dayLayout } from './calendar/dayLayout.ts';
import { views } from './calendar/views.ts';
import { events } from './events.ts';
import { expensesAndWeather } from './expensesAndWeather.ts';
import { inbox } from './inbox.ts';
import { meals } from './meals.ts';
import { notes } from './notes.ts';
import { recipes } from './recipes.ts';
import { recurrence } from './recurrence.ts';
import { screens } from './screens.ts';
import { web } from './web.ts';

const parts = {
  backend: [backend],
  recurrence: [recurrence],
  start: [web],
  lists: [screens],
  expenses: [expensesAndWeather],
  events: [events],
  calendar: [dayLayout, views],
  recipes: [recipes],
  meals: [meals],
  inbox: [inbox],
  notes: [notes],
};

const asked = process.argv.slice(2);
const unknown = asked.filter((name) => !(name in parts));
if (unknown.length > 0) {
  console.error(`There is no ${unknown.join(', ')}. Choose from: ${Object.keys(parts).join(', ')}`);
  process.exit(1);
}
for (const [name, measures] of Object.entries(parts)) {
  if (asked.length > 0 && !asked.includes(name)) continue;
  const start = performance.now();
  for (const measure of measures) await measure();
  console.log(`— ${name}: ${((performance.now() - start) / 1000).toFixed()} s\n`);
}
