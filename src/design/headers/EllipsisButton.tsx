import { NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { Ellipsis, type EllipsisProps } from './Ellipsis';

interface EllipsisButtonProps extends Partial<EllipsisProps> {
  containerSize?: number;
  accessibilityLabel?: string;
  onPress?: () => void;
}

export function EllipsisButton({
  size = 3.75,
  containerSize = NAVIGATION_HEADER_BUTTON_HEIGHT,
  accessibilityLabel = 'Options',
  onPress,
  ...props
}: EllipsisButtonProps) {
  return (
    <Button
      width={containerSize}
      height={containerSize}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
    >
      <Ellipsis size={size} {...props} />
    </Button>
  );
}
