import { expect, it } from 'vitest';
import { itemsOfDay, people as peopleOf } from '@/testing/itemsOfDay';
import { TIMELINE_AUTO_SCROLL_OFFSET_IN_MINUTES, TIMELINE_MINUTE_WIDTH } from '../../dayGrid/gridSizes';
import { generateTimelineData, getStartingTimePosition } from './timelineLayout';

const day = new Date('2027-05-12T00:00');

/** For each person the top and height of the band, and each item with its row, start and length in minutes. */
const bandsOf = (people: string, ...texts: string[]) =>
  generateTimelineData(peopleOf(people), day, itemsOfDay(texts)).map(({ user, y, height, data }) => {
    const items = data.map(({ item, layout }) => {
      const [start, length] = [layout.x, layout.width].map((size) =>
        Math.round(size / TIMELINE_MINUTE_WIDTH),
      );
      return `${item.name} ${layout.y / 60} ${start}+${length}`;
    });
    return [`${user.id} ${y}+${height}`, ...items].join(', ');
  });

it.each([
  [
    'gives what overlaps a row of its own, but not what only follows',
    bandsOf('n', 'A|09:00-10:00|n', 'B|09:30-11:00|n', 'C|10:00-10:30|n'),
    ['n 0+150, A 0 540+60, B 1 570+90, C 0 600+30'],
  ],
  [
    'places to-dos after events, in the bands of all their people',
    bandsOf('nm', 'T|09:00|nm', 'A|09:10-09:20|m'),
    ['n 0+150, T 0 540+15', 'm 150+150, A 0 550+10, T 1 540+15'],
  ],
  [
    'makes a band as high as its rows, and ends a night with the day',
    bandsOf('nm', 'A|22:00-13 02:00|n', 'B|22:00-23:00|n', 'C|22:30-23:00|n', 'D|11 22:00-02:00|m'),
    ['n 0+180, A 0 1320+119, B 1 1320+60, C 2 1350+30', 'm 180+150, D 0 0+120'],
  ],
])('%s', (_, bands, expected) => {
  expect(bands).toEqual(expected);
});

it('opens a little before now, but never before midnight', () => {
  const minutesAt = (time: string) =>
    Math.round(getStartingTimePosition(new Date(`2027-05-12T${time}`)) / TIMELINE_MINUTE_WIDTH);
  expect([minutesAt('00:30'), minutesAt('10:00')]).toEqual([0, 600 - TIMELINE_AUTO_SCROLL_OFFSET_IN_MINUTES]);
});
