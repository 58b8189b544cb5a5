import { Shape } from '@/design/primitives/Shape';
import { LIST_ITEM_CIRCLE_SIZE } from '../listItem/sizes';

/** Stands where the rows below have their status circle. */
export const LeftAlignedComponent = () => (
  <Shape variant="circle" size={LIST_ITEM_CIRCLE_SIZE} backgroundColor="neutralGrey" marginRight="m" />
);
