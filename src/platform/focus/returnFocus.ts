/** Screen readers of phones find their place by themselves. */
export function returnFocus(_screen: string | undefined): void {}
