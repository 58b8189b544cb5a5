interface List {
  getScrollableNode: () => unknown;
}

/** A browser ends the scroll of a hidden list without a word, and the list would draw rows that are out of sight. */
export function tellOffset(list: List | null): void {
  (list?.getScrollableNode() as HTMLElement | undefined)?.dispatchEvent(new Event('scroll'));
}
