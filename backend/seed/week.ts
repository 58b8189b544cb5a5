// What the demo family does every week: its calendar tells who is where at any hour of any day.
import { datesOn } from '../domains/events/occurrences.ts';
import type { EventSeries, ListRecord, Person } from '../records.ts';
import type { DemoFamily } from './people.ts';
import type { Writer } from './writer.ts';

const SCHOOL_DAYS = 'MO,TU,WE,TH,FR';
const EVERY_DAY = `${SCHOOL_DAYS},SA,SU`;
const quiet = { reminder: false };

export function addSchoolWeek(by: Writer, calendar: ListRecord, { sam, maya, leo }: DemoFamily): void {
  const add = (name: string, days: string, from: string, to: string, ...people: Person[]) =>
    by.weekly(calendar, name, days, from, to, people, quiet);
  add('🏫 School', SCHOOL_DAYS, '08:00', '12:00', maya);
  add('🥪 Lunch, then clubs', SCHOOL_DAYS, '12:00', '14:30', maya);
  add('🚗 Kindergarten run', SCHOOL_DAYS, '08:00', '08:30', sam, leo);
  add('🖍️ Kindergarten', SCHOOL_DAYS, '08:30', '11:45', leo);
  by.weekly(calendar, '🎹 Piano lesson', 'MO', '16:00', '16:45', [maya], { location: 'Ms. Ortiz' });
  by.weekly(calendar, '🎸 Band practice', 'FR', '15:30', '17:30', [maya], { location: 'Music room' });
}

export function addHomeWeek(by: Writer, list: ListRecord, { nora, sam, maya, rose, leo }: DemoFamily): void {
  const add = (name: string, days: string, from: string, to: string, ...people: Person[]) =>
    by.weekly(list, name, days, from, to, people, quiet);
  add('🥣 Breakfast', SCHOOL_DAYS, '07:15', '07:45', nora, sam, maya, leo);
  add('💼 Team meeting', 'MO,WE,FR', '10:15', '11:00', nora);
  add('🎨 Design review', 'MO,WE,FR', '10:30', '11:15', sam);
  add('☕ Coffee break', 'MO,WE,FR', '14:15', '14:45', nora, sam);
  add('🥗 Lunch together', 'MO,WE,FR', '12:00', '13:15', nora, sam);
  add('🚆 Office', 'TU,TH', '09:00', '12:30', sam);
  add('🍱 Lunch with the team', 'TU,TH', '12:30', '13:15', sam);
  add('📊 Numbers and plans', 'TU,TH', '14:15', '15:30', sam);
  add('📞 Call with a client', 'TU,TH', '14:00', '14:45', nora);
  add('🛒 Weekly shop', 'TU', '10:30', '11:45', nora);
  add('🏊 Swim', 'TH', '10:30', '11:30', nora);
  add('🧩 Afternoon at Rose’s', SCHOOL_DAYS, '12:00', '16:00', rose, leo);
  add('🍲 Dinner', 'MO,WE', '18:15', '18:50', nora, sam, maya, leo);
  add('🚗 Fetch Maya', 'TU,TH', '18:45', '19:15', sam);
  add('🛁 Bath and bedtime story', 'MO,WE', '19:00', '19:45', leo, sam);
  add('🛁 Bath and bedtime story', 'TU,TH,SU', '19:15', '20:00', leo, nora);
  add('🥞 Pancakes', 'SA', '08:30', '09:15', nora, sam, maya, leo);
  add('🥕 Farmers’ market', 'SA', '09:45', '10:45', nora, rose);
  add('🎬 Film night', 'SA', '19:30', '21:30', nora, sam, maya, leo);
  add('🥐 Late breakfast', 'SU', '09:00', '10:00', nora, sam, maya, leo);
  add('🌳 Walk in the woods', 'SU', '11:00', '12:30', nora, sam, maya, leo);
  add('🌿 In the garden', 'SA', '13:00', '13:45', nora, sam, leo);
  add('🍜 Late lunch', 'SU', '13:15', '14:00', nora, sam, maya, leo);
  add('🎲 Board games', 'SU', '15:00', '16:30', nora, sam, rose, leo);
  add('🎶 Choir', 'TU', '18:30', '20:00', rose);
  add('📞 Call with June', 'MO,SA', '18:30', '19:00', rose);
  add('📚 An hour to read', EVERY_DAY, '22:00', '23:00', nora, sam);
}

export function addFitWeek(by: Writer, list: ListRecord, { rose }: DemoFamily): void {
  by.weekly(list, '🚶 Walk with Ellen', 'MO,WE,FR,SU', '09:30', '10:30', [rose], quiet);
  by.weekly(list, '💃 Dancing', 'TU,TH', '10:00', '11:15', [rose], { location: 'Community centre' });
}

/** Calls off some days of what happens every week. */
export function pause({ context, day }: Writer, series: EventSeries[], from: number, days: number): void {
  for (const one of series) {
    const starts = Array.from(
      { length: days },
      (_, index) => datesOn(one, day(from + index)).occurringOn ?? '',
    );
    context.store.table('eventSeries').update(one.id, { exdates: [...one.exdates, ...starts] });
  }
}
