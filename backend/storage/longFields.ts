/** Nearly all records are shorter. */
const LONG_RECORD = 10_000;
const LONG_FIELD = 1000;

/**
 * The record as the memory holds it. What is long in it stays in the database, and is read there when somebody looks at
 * the field. While a transaction changes the record, the former one still reads as it was. Each look makes lists and
 * what is in them anew: tell their entries apart by what they say.
 */
export function withoutLongFields<R extends object>(record: R, length: number, read: () => R): R {
  if (length < LONG_RECORD) return record;
  const light = { ...record };
  for (const field of Object.keys(record) as (keyof R)[])
    if ((JSON.stringify(record[field]) ?? '').length > LONG_FIELD)
      Object.defineProperty(light, field, { get: () => read()[field], enumerable: true });
  return light;
}
