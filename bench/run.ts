// "npm run bench": the figures that matter to a family, each beside a reference measured in the same run.
import { backend } from './backend.ts';
import { recurrence } from './recurrence.ts';

for (const part of [backend, recurrence]) await part();
