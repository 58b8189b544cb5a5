export interface Coordinates {
  latitude: number;
  longitude: number;
}

export interface Town extends Coordinates {
  id: string;
  name: string;
  region: string;
  country: string;
}

/** The weather of an hour or a day, in Celsius. */
export interface Weather {
  /** Milliseconds; for a day its noon on the asking person's clock. */
  at: number;
  temp: number;
  feelsLike: number;
  lowest: number;
  highest: number;
  description: string;
  /** Two digits for the condition, then "d" for day or "n" for night. */
  icon: string;
  /** Of rain or snow, from 0 to 1. */
  chance: number;
}

export interface WeatherQuestion extends Coordinates {
  /** Of the asking person: days and full hours are those of this clock. */
  timeZone: string;
  now: number;
}

/** Where weather and places come from. Days begin with today, hours with the current one. */
export interface WeatherSource {
  current: (question: WeatherQuestion) => Promise<Weather>;
  days: (question: WeatherQuestion, count: number) => Promise<Weather[]>;
  hours: (question: WeatherQuestion, count: number) => Promise<Weather[]>;
  findTowns: (text: string) => Promise<Town[]>;
  townWithId: (id: string) => Promise<Town | undefined>;
}
