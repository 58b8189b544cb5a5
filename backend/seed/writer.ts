import type { Context } from '../context.ts';
import { addDays, DAY, fromFloating, todayIn } from '../dates/dates.ts';
import { createEvent, createSeries } from '../domains/events/events.ts';
import { type Answer, answerInvitation, findInvitation, guestsFor } from '../domains/events/guests.ts';
import { createFolder } from '../domains/folders/folders.ts';
import { addTool, type ToolTemplate, toItem } from '../domains/folders/toolTemplate.ts';
import { addItems } from '../domains/lists/items.ts';
import { createSchedule } from '../domains/tasks/schedules.ts';
import { GUIDES } from '../files/guides.ts';
import type { EventRecord, Folder, Item, ListRecord, Person } from '../records.ts';
import type { Store } from '../storage/store.ts';

/** Writes as one person, with days counted from today and times on that person's clock. */
export class Writer {
  readonly context: Context;
  readonly #today: string;

  constructor(store: Store, viewer: Person, now: Date, daysAgo = 0) {
    const then = new Date(now.getTime() - daysAgo * DAY);
    const ignore = () => {};
    this.context = {
      store,
      viewer,
      now: () => then,
      baseUrl: '',
      linkUrl: '',
      changed: ignore,
      later: ignore,
      post: ignore,
    };
    this.#today = todayIn(viewer.timeZone, now);
  }

  day = (offset: number): string => addDays(this.#today, offset);

  /** The next day from today on that falls on a weekday, 0 for Sunday. */
  next = (weekday: number): number => (weekday - new Date(this.#today).getUTCDay() + 7) % 7;

  /** The day itself, or the Monday after it if it falls on a weekend. */
  workday = (offset: number): number =>
    offset + ({ 6: 2, 0: 1 }[new Date(this.day(offset)).getUTCDay()] ?? 0);

  at(offset: number, time: string): string {
    const floating = Date.parse(`${this.day(offset)}T${time}:00Z`);
    return new Date(fromFloating(floating, this.context.viewer.timeZone)).toISOString();
  }

  folder(name: string, background: string, members: Person[], description: string): Folder {
    const userIds = members.map(({ id }) => id);
    const folder = createFolder(this.context, { name, background, userIds, description });
    for (const { id } of this.context.store.table('memberships').where('folderId', folder.id))
      this.context.store.table('memberships').update(id, { seenAddFamily: true, seenSuggestedTools: true });
    return folder;
  }

  /** Shows the members around, as in the first folder of a new account. */
  guide(folder: Folder): void {
    const { store } = this.context;
    store.table('folders').update(folder.id, { educationVideos: GUIDES });
    for (const { id } of store.table('memberships').where('folderId', folder.id))
      store.table('memberships').update(id, { seenSuggestedTools: false });
  }

  list = (folder: Folder, template: ToolTemplate): ListRecord =>
    addTool(this.context, folder.id, template) as ListRecord;

  /** To-dos with the day on which they are due, counted from today, and who does them. */
  todos(list: ListRecord, todos: [text: string, due: number | string | null, ...people: Person[]][]): Item[] {
    return addItems(
      this.context,
      list,
      todos.map(([text, due, ...people]) => ({
        ...toItem(text),
        assigneeIds: people.map(({ id }) => id),
        minutesBefore: [10],
        notifyType: 'minutes' as const,
        ...this.#due(due),
      })),
    );
  }

  /** 2 is a whole day, "2 17:30" a time on it. */
  #due(due: number | string | null): Partial<Item> {
    if (due === null) return {};
    if (typeof due === 'number')
      return { occurringOn: this.at(due, '00:00'), startDate: this.day(due), endDate: this.day(due + 1) };
    const [offset, time = '09:00'] = due.split(' ');
    return { occurringOn: this.at(Number(offset), time) };
  }

  done(items: Item[], ...indexes: number[]): void {
    const completedAt = this.context.now().toISOString();
    for (const index of indexes)
      this.context.store.table('items').update(items[index]?.id ?? '', { status: 'complete', completedAt });
  }

  event(
    list: ListRecord,
    name: string,
    offset: number,
    from: string,
    to: string,
    people: Person[],
    location?: string,
  ): EventRecord {
    const { name: title, emoji } = toItem(name);
    return createEvent(this.context, {
      name: title,
      emoji,
      location,
      listId: list.id,
      userIds: people.map(({ id }) => id),
      occurringOn: this.at(offset, from),
      endingOn: this.at(offset, to),
      minutesBefore: [30],
      notifyType: 'minutes',
    });
  }

  /** Something that has no day yet. */
  idea(list: ListRecord, name: string, people: Person[]) {
    const { name: title, emoji } = toItem(name);
    const userIds = people.map(({ id }) => id);
    createEvent(this.context, { name: title, emoji, listId: list.id, userIds });
  }

  /** People from outside the family, with what they have answered so far. */
  guests({ id }: EventRecord, answers: Record<string, Partial<Answer> | undefined>) {
    const { store, viewer } = this.context;
    const externalAttendees = guestsFor(Object.keys(answers), []);
    store.table('events').update(id, { externalAttendees });
    for (const { email, token } of externalAttendees) {
      const invitation = findInvitation(store, token);
      const answer = { answer: '', note: '', time: '', ...answers[email] };
      if (invitation) answerInvitation(invitation, answer, viewer.timeZone);
    }
  }

  allDay(list: ListRecord, name: string, offset: number, days: number, people: Person[]) {
    const { name: title, emoji } = toItem(name);
    createEvent(this.context, {
      name: title,
      emoji,
      listId: list.id,
      userIds: people.map(({ id }) => id),
      occurringOn: this.at(offset, '00:00'),
      endingOn: this.at(offset + days - 1, '23:59'),
      startDate: this.day(offset),
      endDate: this.day(offset + days),
    });
  }

  /** An event of every week, on days like "MO,TH", that began some weeks ago. */
  weekly(
    list: ListRecord,
    name: string,
    days: string,
    from: string,
    to: string,
    people: Person[],
    { location, reminder = true }: { location?: string; reminder?: boolean } = {},
  ) {
    const { name: title, emoji } = toItem(name);
    const weekdays = days.split(',').map((day) => ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'].indexOf(day));
    const first = Math.min(...weekdays.map(this.next)) - 42;
    createSeries(this.context, {
      name: title,
      emoji,
      location,
      listId: list.id,
      userIds: people.map(({ id }) => id),
      originalOccurringOn: this.at(first, from),
      originalEndingOn: this.at(first, to),
      recurring: 'rrule',
      rrule: `FREQ=WEEKLY;BYDAY=${days}`,
      ...(reminder && { minutesBefore: [30], notifyType: 'minutes' }),
    });
  }

  repeat(list: ListRecord, name: string, rrule: string, first: number, people: Person[], time?: string) {
    const dates = time
      ? { originalOccurringOn: this.at(first, time) }
      : {
          originalOccurringOn: this.at(first, '00:00'),
          originalStartDate: this.day(first),
          originalEndDate: this.day(first + 1),
        };
    const { name: title, emoji } = toItem(name);
    const userIds = people.map(({ id }) => id);
    createSchedule(this.context, {
      name: title,
      emoji,
      listId: list.id,
      rrule,
      userIds,
      minutesBefore: [10],
      ...dates,
    });
  }
}
