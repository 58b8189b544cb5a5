import { useWindowDimensions } from '../layout/useWindowDimensions';

/** The settings of a plain list whose rows have this height. */
export function useSingleColumnListProps(height: number, containerSize?: number) {
  const windowWidth = useWindowDimensions().width;
  return {
    containerSpacing: 0,
    itemSpacing: 0,
    height,
    numColumns: 1,
    showsVerticalScrollIndicator: false,
    containerSize,
    itemWidth: containerSize ?? windowWidth,
    itemHeight: height,
  };
}
