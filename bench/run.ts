// "npm run bench": the figures that matter to a family, each beside a reference measured in the same run.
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

const parts = [
  backend,
  recurrence,
  web,
  screens,
  expensesAndWeather,
  events,
  dayLayout,
  views,
  recipes,
  meals,
  inbox,
  notes,
];
for (const part of parts) await part();
