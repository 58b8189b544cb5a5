/** The form's fields hold digits as text. */
export interface RecipeTime {
  hours?: number | string | undefined;
  minutes?: number | string | undefined;
}

/** A duration as recipes keep it: "PT1H30M". */
export type PTTime = string;

interface SchemaDuration {
  '@type'?: unknown;
  maxValue?: unknown;
}

const isSchemaDuration = (value: unknown): value is SchemaDuration =>
  typeof value === 'object' && value !== null && (value as SchemaDuration)['@type'] === 'Duration';

/** Anything that can't be read counts as no time. Seconds are rounded up to whole minutes. */
export function fromPTTimeToRecipeTime(value: unknown): { hours?: number; minutes: number } {
  const text = String((isSchemaDuration(value) ? value.maxValue : value) ?? '');
  const time: { hours?: number; minutes: number } = { minutes: 0 };
  const [parts = ''] = /^PT(?:\d+[HMS]){1,3}/.exec(text) ?? [];
  for (const [, digits, unit] of parts.matchAll(/(\d+)([HMS])/g)) {
    const amount = Number(digits);
    if (amount === 0) continue;
    if (unit === 'H') time.hours = amount;
    else time.minutes += unit === 'M' ? amount : Math.ceil(amount / 60);
  }
  return time;
}

export const fromRecipeTimeToPTTime = ({ hours, minutes }: RecipeTime): PTTime =>
  `PT${hours ? `${hours}H` : ''}${minutes || 0}M`;

const minutesOf = ({ hours, minutes }: RecipeTime) => Number(hours || 0) * 60 + Number(minutes || 0);

export function addRecipeTimes(one: RecipeTime, other: RecipeTime): { hours?: number; minutes: number } {
  const total = minutesOf(one) + minutesOf(other);
  const hours = Math.trunc(total / 60);
  return { ...(hours > 0 && { hours }), minutes: total % 60 };
}

export const addPTTimes = (one: unknown, other: unknown): PTTime =>
  fromRecipeTimeToPTTime(addRecipeTimes(fromPTTimeToRecipeTime(one), fromPTTimeToRecipeTime(other)));

/** "1 h 30 m"; empty when there is nothing to show. */
export function fromPTTimeToReadableString(value: unknown): string {
  const { hours, minutes } = fromPTTimeToRecipeTime(value);
  return `${hours ? `${hours} h ` : ''}${minutes ? `${minutes} m` : ''}`;
}
