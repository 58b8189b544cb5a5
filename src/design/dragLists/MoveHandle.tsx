import { type AccessibilityActionEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import type { useNudge } from './useNudge';

interface MoveHandleProps {
  id: string;
  /** The element that names the entry. */
  labelledBy: string;
  position: number;
  count: number;
  nudge: ReturnType<typeof useNudge>;
}

const STEPS: Record<string, [direction: -1 | 1, isLine: boolean]> = {
  ArrowUp: [-1, true],
  ArrowLeft: [-1, false],
  ArrowDown: [1, true],
  ArrowRight: [1, false],
};

/**
 * A stop for keyboards and screen readers that tells and changes the place of an entry. With the shift key, an arrow
 * drops the entry into another tile.
 */
export function MoveHandle({ id, labelledBy, position, count, nudge }: MoveHandleProps) {
  const handleKey = (event: NativeSyntheticEvent<{ key: string; shiftKey?: boolean }>) => {
    const { key, shiftKey } = event.nativeEvent;
    const step = STEPS[key];
    if (step && shiftKey) nudge.stepInto(id, step[0]);
    else if (step) nudge.step(id, ...step);
    else if (key === 'Enter' || key === ' ' || key === 'Escape') nudge.finish(key === 'Escape');
    else return;
    event.preventDefault();
    event.stopPropagation();
  };
  const handleAction = ({ nativeEvent }: AccessibilityActionEvent) =>
    nudge.step(id, nativeEvent.actionName === 'increment' ? 1 : -1);
  return (
    <View
      accessible
      tabIndex={0}
      role="slider"
      aria-label="Place in the list"
      aria-labelledby={labelledBy}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={position}
      aria-valuetext={`${position} of ${count}`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={handleAction}
      onKeyDown={handleKey}
      onBlur={() => nudge.finish()}
      style={styles.handle}
    />
  );
}

const styles = StyleSheet.create({
  handle: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4, pointerEvents: 'none' },
});
