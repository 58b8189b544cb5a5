// What becomes of the times in an open form when somebody else changes them too: the day, the times of day and the rule
// are merged each by itself.
import { addDays, differenceInCalendarDays } from 'date-fns';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import { localDay } from '@/core/dates/floatingTime';
import { wallMinutes } from '@/features/calendar/items/wallMinutes';
import type { EventTimes } from '../record/eventFormValues';
import { isDated } from '../record/eventTimes';
import { followStart } from '../repeat/followStart';
import type { TaskTimes } from '../tasks/taskFormValues';

/** Gives each part as it was changed here, else as it is on the server. What says the same stays the same. */
const merger =
  <Times>(before: Times, mine: Times, theirs: Times) =>
  (part: (times: Times) => unknown): Times => {
    const [then, here, there] = [before, mine, theirs].map((times) => String(part(times)));
    return here === then && here !== there ? theirs : mine;
  };

/** A rule that only followed its day here still follows it, as others have changed it. */
function mergeRules(before: TaskTimes, mine: TaskTimes, theirs: TaskTimes, day: Date | undefined) {
  const follow = ({ rrule, day: from }: TaskTimes, to: Date | undefined) =>
    rrule && from && to ? followStart(rrule, from, to) : rrule;
  if (mine.rrule === before.rrule) return theirs.rrule;
  return mine.rrule === follow(before, mine.day) ? follow(theirs, day) : mine.rrule;
}

const repeatOf = ({ start, rrule }: EventTimes): TaskTimes => ({ day: start, rrule });

export function mergeEventTimes(before: EventTimes, mine: EventTimes, theirs: EventTimes): EventTimes {
  if (!isDated(before) || !isDated(mine) || !isDated(theirs)) return mine;
  const take = merger(before, mine, theirs);
  const day = take(({ start }) => localDay(start)).start;
  const length = ({ start, end }: typeof mine) => differenceInCalendarDays(end, start);
  const times = take((of) => [of.allDay, wallMinutes(of.start), wallMinutes(of.end), length(of)]);
  const merged = {
    start: mergeDateAndTime(day, times.start),
    end: mergeDateAndTime(addDays(day, length(times)), times.end),
    allDay: times.allDay,
    hasTimes: times.hasTimes,
    rrule: mergeRules(repeatOf(before), repeatOf(mine), repeatOf(theirs), day),
  };
  const { turned, ...others } = mine;
  return JSON.stringify({ ...mine, ...merged }) === JSON.stringify(mine) ? mine : { ...others, ...merged };
}

export function mergeTaskTimes(before: TaskTimes, mine: TaskTimes, theirs: TaskTimes): TaskTimes {
  const take = merger(before, mine, theirs);
  const { day } = take((times) => times.day && localDay(times.day));
  const { time } = take((times) => times.time && wallMinutes(times.time));
  return { day, time, rrule: mergeRules(before, mine, theirs, day) };
}
