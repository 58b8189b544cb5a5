// "npm run bench": the figures that matter to a family, each beside a reference measured in the same run.
import { backend } from './backend.ts';
import { events } from './events.ts';
import { expensesAndWeather } from './expensesAndWeather.ts';
import { recurrence } from './recurrence.ts';
import { screens } from './screens.ts';
import { web } from './web.ts';

for (const part of [backend, recurrence, web, screens, expensesAndWeather, events]) await part();
