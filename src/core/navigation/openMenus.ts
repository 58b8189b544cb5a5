const menus = new Set<() => void>();

/** For what stands open over the screens: a link that is followed closes it. Gives a way to take it back. */
export function closeWithLinks(close: () => void): () => void {
  menus.add(close);
  return () => menus.delete(close);
}

export function closeMenus(): void {
  for (const close of [...menus].reverse()) close();
}
