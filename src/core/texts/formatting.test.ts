import { expect, it } from 'vitest';
import { areIntervalsOverlapping, formatStartAndEndTime, isWithinInterval } from '@/core/dates/intervals';
import {
  camelToSnakeCase,
  getNotifyDescription,
  getStackItemType,
  millisecondsToFormattedTime,
  snakeToCamelCase,
  stringToCurrencyNumber,
  stripHtmlTags,
  stripNonAlphanumeric,
} from './formatting';
import { formatPhoneNumber, isValidPhoneNumber, linkPhoneNumbersInString } from './phoneNumbers';
import { isValidEmail, isValidUrl } from './validation';

const at = (time: string) => new Date(`2024-05-01T${time}`);
const between = (start: string, end: string, startOnly?: boolean) =>
  formatStartAndEndTime(at(start), at(end), startOnly);
const span = (start?: string, end?: string) => ({ start: start && at(start), end: end && at(end) });

it.each<[unknown, unknown]>([
  [
    snakeToCamelCase({ first_name: 'due_date', list_items: [{ created__at: 1 }] }),
    { firstName: 'due_date', listItems: [{ createdAt: 1 }] },
  ],
  [snakeToCamelCase(['due_date', null], true), ['dueDate', null]],
  [camelToSnakeCase({ imageURL: 'aB', ID: 1 }), { image_url: 'aB', _id: 1 }],
  [getNotifyDescription({ notify: false }), 'Do not notify me'],
  [getNotifyDescription({ notify: true, notifyAmount: 10, notifyType: 'minutes' }), '10 minutes before'],
  [
    getNotifyDescription({ notify: true, notifyAmount: '15', notifyType: 'minutes', short: true }),
    '15min before',
  ],
  [getNotifyDescription({ notify: true, notifyAmount: 0, startTime: at('14:05') }), 'At 2:05 PM'],
  [getStackItemType({ __typename: 'Widget', widgetType: 'WeatherForecast' }), 'WeatherForecast'],
  [getStackItemType({ __typename: 'TaskList', type: 'TaskList' }, true), 'List'],
  [millisecondsToFormattedTime(59_999), '00:59'],
  [millisecondsToFormattedTime(3_600_000), '01:00:00'],
  [stringToCurrencyNumber('$-1,234.56'), 1234.56],
  [stringToCurrencyNumber(''), 0],
  [stripHtmlTags('a<b class="x">c</b> &amp;'), 'ac &amp;'],
  [stripNonAlphanumeric('app/a b', '-'), 'app-a-b'],
  [stripNonAlphanumeric('a.bcd', '', -2), 'cd'],
  [between('09:00', '10:00'), '9-10am'],
  [between('11:00', '13:30'), '11am-1:30pm'],
  [between('00:00', '00:45'), '12-12:45am'],
  [between('09:30', '10:00', true), '9:30am'],
  [areIntervalsOverlapping(span('09:00', '10:00'), span('10:00', '11:00')), false],
  [areIntervalsOverlapping(span('09:00', '10:01'), span('10:00', '11:00')), true],
  [areIntervalsOverlapping(span('09:00'), span('08:00', '11:00')), false],
  [isWithinInterval(at('10:00'), span('10:00', '10:00')), true],
  [isWithinInterval(at('10:00'), span('11:00', '09:00')), false],
  [formatPhoneNumber('6502530000'), '+1 650 253 0000'],
  [formatPhoneNumber('12'), '12'],
  [isValidPhoneNumber('030 901820', 'DE'), true],
  [
    linkPhoneNumbersInString('call 650-253-0000 or 650-253-0000'),
    'call tel://650-253-0000 or tel://650-253-0000',
  ],
  [linkPhoneNumbersInString('12345678901234'), 'tel://12345678901234'],
])('case %#: %j', (actual, expected) => {
  expect(actual).toEqual(expected);
});

it.each([
  ['a.b+c@x-y.example.org', true],
  ['a@[10.0.0.1]', true],
  ['.a@b.com', false],
  ['a..b@c.com', false],
  ['a@b', false],
  ['a@b.c', false],
  ['a@b.c0', false],
  ['a@-b.com', false],
  ['', false],
])('%s is an address: %s', (text, valid) => {
  expect(isValidEmail(text)).toBe(valid);
});

it('takes only whole addresses for links', () => {
  expect([isValidUrl('https://a.example/b'), isValidUrl('12 Main Street')]).toEqual([true, false]);
});
