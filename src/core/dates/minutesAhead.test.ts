import { tzOffset } from '@date-fns/tz';
import { expect, it } from 'vitest';
import { minutesAhead } from './minutesAhead';

it.each([
  ['America/Toronto', '2026-03-08T07:00:00Z'],
  ['Europe/London', '2026-10-25T01:00:00Z'],
  ['Australia/Lord_Howe', '2026-04-04T15:00:00Z'],
  ['Asia/Kathmandu', '2025-12-31T18:15:00Z'],
])('reads the clocks of %s around their change or midnight', (zone, instant) => {
  for (const minutes of [-721, -1, 0, 1, 14, 721]) {
    const date = new Date(Date.parse(instant) + minutes * 60_000);
    expect([date, minutesAhead(zone, date)]).toEqual([date, tzOffset(zone, date)]);
  }
});

it('knows no offset of a place that has no clock', () => {
  expect(minutesAhead('Atlantis/Poseidonis', new Date())).toBeNaN();
});
