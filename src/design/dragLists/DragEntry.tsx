import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiftedPlate } from './LiftedPlate';
import { ListCell } from './ListCell';
import { MoveHandle } from './MoveHandle';
import type { useNudge } from './useNudge';

interface DragEntryProps {
  id: string;
  listId: string;
  x: number;
  y: number;
  /** None for a row, which is as wide as its list. */
  width: number | undefined;
  height: number;
  minHeight: number | undefined;
  onMeasure: (id: string, height: number) => void;
  isGliding: boolean;
  hasMoved: boolean;
  isRaised: boolean;
  /** Drawn once more, in the hand. */
  isCarried: boolean;
  isTarget: boolean;
  /** None for an entry that can't be moved. */
  place: number | undefined;
  count: number;
  nudge: ReturnType<typeof useNudge>;
  children: ReactNode;
}

/** An entry that people may move. Scrolling leaves it as it is drawn. */
export const DragEntry = memo(function DragEntry({
  listId,
  isRaised,
  isCarried,
  isTarget,
  place,
  count,
  nudge,
  children,
  ...cell
}: DragEntryProps) {
  const { id, width } = cell;
  const contentId = `${listId}${id}`;
  return (
    <ListCell
      {...cell}
      style={[isRaised && styles.raised, isCarried && styles.carried, isTarget && styles.target]}
    >
      {isRaised && width === undefined && <LiftedPlate />}
      <View nativeID={contentId} style={styles.content}>
        {children}
      </View>
      {place && <MoveHandle id={id} labelledBy={contentId} position={place} count={count} nudge={nudge} />}
    </ListCell>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  raised: { zIndex: 1 },
  carried: { opacity: 0.25 },
  target: { opacity: 0.5 },
});
