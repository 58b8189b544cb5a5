// The order of a list is an array of its entries' keys.
export type Order = readonly string[];
/** For owners: the index of each entry, headers and hidden entries counted. */
export type Positions = Readonly<Record<string, number>>;

export const positionsOf = (order: Order): Positions =>
  Object.fromEntries(order.map((key, index) => [key, index]));

/** Two entries under one key would hide each other: the later ones get a key of their own. */
export function distinctKeys(keys: Order): Order {
  const seen = new Set<string>();
  for (const key of keys) seen.add(key);
  if (seen.size === keys.length) return keys;
  seen.clear();
  return keys.map((key) => {
    let own = key;
    for (let count = 2; seen.has(own); count++) own = `${key} (${count})`;
    seen.add(own);
    return own;
  });
}

export function moveKey(order: Order, key: string, to: number): Order {
  const from = order.indexOf(key);
  if (from < 0 || from === to) return order;
  const others = order.toSpliced(from, 1);
  return others.toSpliced(to, 0, key);
}

/** The entries of `data` where the list has placed them already; new ones stand where they stand in `data`. */
export function followData(order: Order, data: Order): Order {
  const present = new Set(data);
  const placed = order.filter((key) => present.has(key));
  const known = new Set(placed);
  let next = 0;
  const result = data.map((key) => (known.has(key) ? placed[next++]! : key));
  return isSame(result, order) ? order : result;
}

/** Takes the order of `wanted`. Entries that it doesn't name stay behind the one they stood behind. */
export function resetOrder(order: Order, wanted: Order): Order {
  const present = new Set(order);
  const result = wanted.filter((key) => present.has(key));
  const named = new Set(result);
  order.forEach((key, index) => {
    if (named.has(key)) return;
    const before = order[index - 1];
    result.splice(before === undefined ? 0 : result.indexOf(before) + 1, 0, key);
  });
  return isSame(result, order) ? order : result;
}

const isSame = (one: Order, other: Order) =>
  one.length === other.length && one.every((key, index) => key === other[index]);
