import type { SpacingName } from '../theme/styleInputs';
import { spacing } from '../theme/tokens';
import { useSurface } from './useSurface';
import { useSurfaceAwareGutters } from './useSurfaceAwareGutters';
import { useWindowDimensions } from './useWindowDimensions';

interface ItemDimensionsInputs {
  containerSpacing: number;
  itemSpacing: number;
  numColumns: number;
  height?: number | undefined;
  heightToWidthRatio?: number | undefined;
  /** The width of the grid where it is narrower than the window. */
  containerSize?: number | undefined;
}

export function multiColumnItemDimensions(inputs: ItemDimensionsInputs, windowWidth: number) {
  const { containerSpacing, itemSpacing, numColumns, height, heightToWidthRatio, containerSize } = inputs;
  const available = containerSize ?? windowWidth;
  const width =
    numColumns === 1
      ? available
      : (available + itemSpacing * (numColumns - 1) - containerSpacing * 2) / numColumns;
  return { width, height: heightToWidthRatio ? width * heightToWidthRatio : (height ?? width) };
}

export const useMultiColumnItemDimensions = (inputs: ItemDimensionsInputs) =>
  multiColumnItemDimensions(inputs, useWindowDimensions().width);

export function useMultiColumnListDimensions(compact = false, columns?: number) {
  const { Surface } = useSurface();
  const containerSpacing: SpacingName = useSurfaceAwareGutters(compact);
  const isDense = compact || Surface.name === 'phone';
  return {
    containerSpacing,
    itemSpacing: isDense ? spacing.s : spacing.xl,
    numColumns:
      columns ?? (isDense ? 2 : Surface.select({ phone: 2, tabletPortrait: 4, tabletLandscape: 6 })),
  };
}

/** All that a grid of tiles needs to know about its size. */
export function useMultiColumnTileListProps(
  heightToWidthRatio: number,
  containerSize?: number,
  compact = false,
  columns?: number,
) {
  const {
    containerSpacing: gutter,
    itemSpacing,
    numColumns,
  } = useMultiColumnListDimensions(compact, columns);
  const grid = {
    containerSpacing: spacing[gutter] - itemSpacing,
    itemSpacing,
    heightToWidthRatio,
    numColumns,
  };
  const { width, height } = useMultiColumnItemDimensions({ ...grid, containerSize });
  return { ...grid, showsVerticalScrollIndicator: false, itemWidth: width, itemHeight: height };
}
