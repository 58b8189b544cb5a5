import { expect, it } from 'vitest';
import { readWidgetPlace } from './widgetPlace';

const place = { placeId: 'cape-may', name: 'Cape May', description: '', latitude: 38.94, longitude: -74.91 };

it.each([
  [JSON.stringify(place), place],
  [JSON.stringify({ ...place, latitude: '38.94' }), undefined],
  ['null', undefined],
  ['[]', undefined],
  ['{"a":', undefined],
  ['', undefined],
  [null, undefined],
])('a tool with the metadata %s', (metadata, expected) => {
  expect(readWidgetPlace(metadata)).toEqual(expected);
});
