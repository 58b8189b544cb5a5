import type { ReactNode } from 'react';
import { leadsAway } from '@/platform/focus/arrows';
import { TouchableRow, type TouchableRowProps } from '../buttons/TouchableRow';
import { Icon } from '../icons/Icon';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';

interface PickRowProps extends Pick<TouchableRowProps, 'disableFeedback'> {
  isSelected: boolean;
  checkSize?: number;
  onPress: () => void;
  children: ReactNode;
}

/** One choice on a screen that picks something. */
export function PickRow({ isSelected, checkSize = 18, disableFeedback, onPress, children }: PickRowProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow
      alignItems="stretch"
      minHeight={60}
      paddingHorizontal={gutter}
      paddingVertical="s"
      columnGap="s"
      accessibilityRole="radio"
      aria-checked={isSelected}
      {...leadsAway}
      disableFeedback={disableFeedback}
      onPress={onPress}
    >
      {children}
      {isSelected && <Icon name="Check" size={checkSize} color="green" />}
    </TouchableRow>
  );
}
