/** What of an input differs from any state that the server may have: all else may have been changed by others. */
export function changedFields<Input extends object>(input: Input, ...states: Input[]): Partial<Input> {
  const isChanged = ([name, value]: [string, unknown]) =>
    states.some((state) => JSON.stringify(value) !== JSON.stringify(state[name as keyof Input]));
  return Object.fromEntries(Object.entries(input).filter(isChanged)) as Partial<Input>;
}
