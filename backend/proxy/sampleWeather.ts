// Weather made up from latitude, season and hour, for an installation that asks no weather service.
import { addDays, DAY, fromFloating, HOUR, startOfDay, todayIn, toFloating } from '../dates/dates.ts';
import { findTowns, townWithId } from './towns.ts';
import type { Coordinates, Weather, WeatherQuestion, WeatherSource } from './weatherSource.ts';

const YEAR_DAYS = 365.2425;
const TURN = 2 * Math.PI;
const RADIANS = Math.PI / 180;

const SKIES = [
  { icon: '01', text: 'clear sky', share: 0.3 },
  { icon: '02', text: 'a few clouds', share: 0.2 },
  { icon: '03', text: 'cloudy', share: 0.15 },
  { icon: '04', text: 'overcast', share: 0.1 },
  { icon: '50', text: 'fog', share: 0.05 },
  { icon: '09', text: 'showers', share: 0.07, wet: true },
  { icon: '10', text: 'rain', share: 0.1, wet: true },
  { icon: '11', text: 'thunderstorm', share: 0.03, wet: true },
];
const SNOW = { icon: '13', text: 'snow', wet: true };

/** From 0 to 1, always the same for the same numbers. */
function chanceOf(...numbers: number[]): number {
  let hash = 2166136261;
  for (const number of numbers) {
    hash = Math.imul(hash ^ Math.round(number * 10), 16777619);
    hash = Math.imul(hash ^ (hash >>> 15), 2246822519);
  }
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

/** Days since 1970 on a clock that shows noon when the sun is highest. */
const solarDays = ({ longitude }: Coordinates, at: number) => at / DAY + longitude / 360;

function isNight(place: Coordinates, at: number): boolean {
  const latitude = place.latitude * RADIANS;
  const tilt = -23.44 * RADIANS * Math.cos((TURN * (at / DAY + 10)) / YEAR_DAYS);
  const noon = -Math.cos(TURN * solarDays(place, at));
  return Math.sin(latitude) * Math.sin(tilt) + Math.cos(latitude) * Math.cos(tilt) * noon < 0;
}

function temperatureAt(place: Coordinates, at: number): number {
  const northern = Math.sin(place.latitude * RADIANS);
  const time = solarDays(place, at);
  const day = Math.floor(time);
  const oddness = (which: number) => 8 * chanceOf(place.latitude, place.longitude, which) - 4;
  const season = 14 * northern * Math.cos((TURN * (time - 200)) / YEAR_DAYS);
  const hour = 4.5 * Math.cos(TURN * (time - 15 / 24));
  const weather = oddness(day) + (time - day) * (oddness(day + 1) - oddness(day));
  return 27 - 34 * northern ** 2 + season + hour + weather;
}

function skyAt(place: Coordinates, at: number, temp: number) {
  const quarter = Math.floor(solarDays(place, at) * 4);
  let rest = chanceOf(place.longitude, place.latitude, quarter);
  const sky = SKIES.find(({ share }) => {
    rest -= share;
    return rest < 0;
  });
  const { icon, text, wet = false } = sky?.wet && temp < 0 ? SNOW : (sky ?? SKIES[0]!);
  const odds = chanceOf(quarter, place.latitude, place.longitude);
  return {
    icon: icon + (isNight(place, at) ? 'n' : 'd'),
    description: `Sample: ${text}`,
    chance: wet ? 0.5 + odds / 2 : odds / 5,
  };
}

function weatherAt(place: Coordinates, at: number): Weather {
  const temp = temperatureAt(place, at);
  const sky = skyAt(place, at, temp);
  return { at, temp, feelsLike: temp - (sky.chance > 0.5 ? 2 : 0), lowest: temp, highest: temp, ...sky };
}

/** When the sun is highest at the place, on a day whose noon is elsewhere. */
const middayNear = (place: Coordinates, noon: number) => noon + DAY * (0.5 - (solarDays(place, noon) % 1));

const hourOf = ({ now, timeZone }: WeatherQuestion) => now - (toFloating(now, timeZone) % HOUR);

function extremesOf(question: WeatherQuestion, day: string) {
  const temperatures: number[] = [];
  const end = startOfDay(addDays(day, 1), question.timeZone);
  for (let at = startOfDay(day, question.timeZone); at < end; at += HOUR)
    temperatures.push(temperatureAt(question, at));
  return { lowest: Math.min(...temperatures), highest: Math.max(...temperatures) };
}

export const sampleWeather: WeatherSource = {
  current: async (question) => ({
    ...weatherAt(question, hourOf(question)),
    ...extremesOf(question, todayIn(question.timeZone, new Date(question.now))),
  }),
  days: async (question, count) =>
    Array.from({ length: count }, (_, index) => {
      const day = addDays(todayIn(question.timeZone, new Date(question.now)), index);
      const noon = fromFloating(Date.parse(day) + DAY / 2, question.timeZone);
      return { ...weatherAt(question, middayNear(question, noon)), ...extremesOf(question, day), at: noon };
    }),
  hours: async (question, count) =>
    Array.from({ length: count }, (_, index) => weatherAt(question, hourOf(question) + index * HOUR)),
  findTowns: async (text) => findTowns(text),
  townWithId: async (id) => townWithId(id),
};
