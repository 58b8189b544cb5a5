import type { ReactNode } from 'react';
import type { RadiusName } from '../theme/styleInputs';
import { BoxShadow } from './BoxShadow';

export function TileShadow({
  borderRadius = 'folder',
  children,
}: {
  borderRadius?: RadiusName;
  children?: ReactNode;
}) {
  return (
    <BoxShadow outerOffset={[0, 4]} innerOffset={[0, 1]} borderRadius={borderRadius}>
      {children}
    </BoxShadow>
  );
}
