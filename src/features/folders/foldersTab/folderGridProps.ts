/** How a grid of the tab fits into the place that it gets. */
export interface FolderGridProps {
  /** The width of that place; the window without it. */
  containerSize?: number | undefined;
  numColumnsOverride?: number | undefined;
}
