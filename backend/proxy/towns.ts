// The towns that are known without asking anybody.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fold } from '../../src/core/texts/fold.ts';
import { kilometresBetween } from './coordinates.ts';
import type { Coordinates, Town } from './weatherSource.ts';

const MOST = 10;
const NEAR_KM = 50;

const [, ...lines] = readFileSync(join(import.meta.dirname, 'towns.tsv'), 'utf8')
  .trimEnd()
  .split('\n');
const towns = lines.map((line): Town => {
  const [id = '', name = '', region = '', country = '', latitude, longitude] = line.split('\t');
  return { id, name, region, country, latitude: Number(latitude), longitude: Number(longitude) };
});

export const addressOf = ({ name, region, country }: Town): string =>
  [name, region, country].filter((part, index, parts) => part && parts.indexOf(part) === index).join(', ');

/** The words of a text, each with a blank in front. */
const wordsOf = (text: string): string =>
  fold(text.replace(/[-‐‑]/g, ' '))
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()
    .replace(/^(?=.)/, ' ');

const searched = towns.map((town) => ({ town, words: wordsOf(addressOf(town)) }));

/** Finds the beginning of any word; towns that begin with it come first. */
export function findTowns(text: string): Town[] {
  const wanted = wordsOf(text);
  if (!wanted) return [];
  return searched
    .map(({ town, words }) => ({ town, place: words.indexOf(wanted) }))
    .filter(({ place }) => place >= 0)
    .sort((one, other) => one.place - other.place)
    .slice(0, MOST)
    .map(({ town }) => town);
}

export const townWithId = (id: string): Town | undefined => towns.find((town) => town.id === id);

export function townNear(position: Coordinates): Town | undefined {
  const [nearest] = towns
    .map((town) => ({ town, distance: kilometresBetween(position, town) }))
    .sort((one, other) => one.distance - other.distance);
  return nearest && nearest.distance <= NEAR_KM ? nearest.town : undefined;
}
