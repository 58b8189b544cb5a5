/** A list as others have left it by now, with what was added and taken out here since `before`. */
export function mergeLists<Entry>(
  before: readonly Entry[],
  mine: readonly Entry[],
  theirs: readonly Entry[],
): Entry[] {
  const [old, kept, known] = [new Set(before), new Set(mine), new Set([...before, ...theirs])];
  const stays = (entry: Entry) => kept.has(entry) || !old.has(entry);
  return [...theirs.filter(stays), ...mine.filter((entry) => !known.has(entry))];
}
