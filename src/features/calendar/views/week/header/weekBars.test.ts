import { addDays, format } from 'date-fns';
import { expect, it } from 'vitest';
import { layOutWeekHeader } from './weekBars';

// Sunday to Saturday
const week = Array.from({ length: 7 }, (_, day) => new Date(2027, 4, 9 + day));

type Day = { events?: string; tasks?: string };

/** Each letter is an event, "-" an empty row; the same letter on several days is one event. */
function read(days: readonly Day[], shown = week) {
  const all = days.map(({ events = '' }) => events).join('');
  const multiDay = (name: string) => (all.split(name).length > 2 ? {} : undefined);
  const toEvent = (name: string) => (name === '-' ? null : { key: name, name, multiDay: multiDay(name) });
  const entries = days.map(({ events = '', tasks = '' }, index) => {
    const day = format(addDays(week[0] as Date, index), 'yyyy-MM-dd');
    return [
      day,
      { allDayEvents: [...events].map(toEvent), allDayTasks: [...tasks].map((name) => ({ name })) },
    ];
  });
  const buckets = Object.fromEntries(entries);
  return layOutWeekHeader(shown, { events: buckets, tasks: buckets }).map(({ rows, more }) => {
    const texts = rows.map(({ item, span }) => (span === 0 ? '.' : item ? `${item.name}${span}` : '-'));
    return texts.join('') + (more ? `+${more}` : '');
  });
}

it('draws an event of several days once, over all of them', () => {
  expect(read([{}, {}, {}, {}, { events: 'T' }, { events: 'T' }, { events: 'T' }]).slice(4)).toEqual([
    ...['T3', '.', '.'],
  ]);
});

it('begins a bar on the first day shown, and covers shown days only', () => {
  const days = [{}, { events: 'T' }, { events: 'T' }, { events: 'T' }, { events: 'T' }];
  const shown = week.filter((_, day) => ![1, 3].includes(day));
  expect(read(days, shown).slice(0, 4)).toEqual(['', 'T2', '.', '']);
});

it.each([
  ['lets to-dos take empty rows', [{ events: 'AB' }, { events: '-B', tasks: 't' }], 't1.'],
  ['counts what three rows cannot show', [{ events: 'AB' }, { events: 'CD', tasks: 'tuv' }], 'C1D1t1+2'],
  ['keeps a row free above what goes on', [{ events: 'AB' }, { events: '-B' }], '-.'],
])('%s', (_, days, expected) => {
  expect(read(days)[1]).toBe(expected);
});
