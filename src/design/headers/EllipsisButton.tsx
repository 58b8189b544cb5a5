import { NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import { SmallButton } from '../buttons/SmallButton';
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
    <SmallButton size={containerSize} accessibilityLabel={accessibilityLabel} onPress={onPress}>
      <Ellipsis size={size} {...props} />
    </SmallButton>
  );
}
