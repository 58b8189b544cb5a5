import { Shape, type ShapeProps } from '@/design/primitives/Shape';

export function UnreadDot({ backgroundColor = 'pinkRed', ...props }: Partial<ShapeProps>) {
  return (
    <Shape
      variant="circle"
      size={8}
      backgroundColor={backgroundColor}
      borderWidth={1}
      borderColor="white"
      {...props}
    />
  );
}
