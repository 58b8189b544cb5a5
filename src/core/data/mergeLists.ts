/** A list as others have left it by now, with what was added and taken out here since `before`. */
export function mergeLists<Entry>(
  before: readonly Entry[],
  mine: readonly Entry[],
  theirs: readonly Entry[],
): Entry[] {
  const stays = (entry: Entry) => mine.includes(entry) || !before.includes(entry);
  const isNew = (entry: Entry) => !before.includes(entry) && !theirs.includes(entry);
  return [...theirs.filter(stays), ...mine.filter(isNew)];
}
