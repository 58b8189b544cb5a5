/** Phones tell a list of every scroll. */
export function tellOffset(_list: object | null): void {}
