/** What of an input differs from what the form was opened with: all else may have been changed by others. */
export function changedFields<Input extends object>(input: Input, before: Input): Partial<Input> {
  const isChanged = ([name, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(before[name as keyof Input]);
  return Object.fromEntries(Object.entries(input).filter(isChanged)) as Partial<Input>;
}
