import { useEffect, useId, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { keepHeldPointer } from '@/platform/pointer/heldPointer';
import { light } from '../theme/theme';
import { DragEntry } from './DragEntry';
import { LiftedPlate } from './LiftedPlate';
import { liftedRow } from './liftedRow';
import { followData } from './positions';
import type { Range } from './ScrollFrame';
import type { DragListState } from './useDragList';

interface DragAreaProps {
  list: DragListState;
  range: Range;
  minHeight?: number | undefined;
  activeStyledKey?: string | undefined;
}

/** The entries of a list that people may reorder. */
export function DragArea({ list, range, minHeight, activeStyledKey }: DragAreaProps) {
  const { order, preview, held, carried, layout, contents, measure, hasMoved, hand, grid, isMovable, nudge } =
    list;
  const { liftedX, liftedY, isHolding } = hand;
  const listId = useId();
  const area = useRef<HostInstance>(null);
  useEffect(() => (area.current ? keepHeldPointer(area.current, isHolding) : undefined), [isHolding]);
  const liftedPlace = useAnimatedStyle(() => ({
    transform: [{ translateX: liftedX.get() }, { translateY: liftedY.get() }],
  }));
  const isGrid = grid.numColumns > 1;
  const seen = preview.filter((key) => layout.cells.get(key)?.height);
  const places = new Map(seen.map((key, index) => [key, index + 1]));
  // A view that changes its place among the others would jump to the end of its way.
  const drawn = carried ? followData(carried.order, order) : order;
  return (
    <GestureDetector gesture={hand.gesture}>
      <View ref={area} role="list" collapsable={false} style={StyleSheet.absoluteFill}>
        {drawn.map((key) => {
          const cell = layout.cells.get(key);
          if (!cell || (key !== held?.key && (cell.y > range.to || cell.y + cell.height < range.from)))
            return null;
          return (
            <DragEntry
              key={key}
              id={key}
              listId={listId}
              {...cell}
              width={isGrid ? cell.width : undefined}
              minHeight={minHeight}
              onMeasure={measure}
              isGliding={held !== undefined || carried !== undefined}
              hasMoved={hasMoved(key)}
              isRaised={key === activeStyledKey || (key === held?.key && nudge.isNudged)}
              isCarried={key === carried?.key}
              isTarget={key === held?.onto}
              place={isMovable(key) ? places.get(key) : undefined}
              count={seen.length}
              nudge={nudge}
            >
              {contents.get(key)}
            </DragEntry>
          );
        })}
        {carried && (
          <Animated.View
            aria-hidden
            style={[styles.carried, { width: isGrid ? carried.cell.width : '100%', minHeight }, liftedPlace]}
          >
            {!isGrid && <LiftedPlate />}
            <View style={[isGrid && styles.tile, held?.onto !== undefined && styles.goingIn]}>
              {contents.get(carried.key)}
            </View>
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  carried: { position: 'absolute', top: 0, left: 0, zIndex: 2, pointerEvents: 'none' },
  tile: { boxShadow: liftedRow.boxShadow, borderRadius: light.borderRadii.folder },
  goingIn: { transform: [{ scale: 0.75 }] },
});
