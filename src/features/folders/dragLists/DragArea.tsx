import { useEffect, useId, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { keepHeldPointer } from '@/platform/heldPointer';
import { resolveInputs } from '@/shared/components/theme/styleInputs';
import { light } from '@/shared/components/theme/theme';
import { ListCell } from './ListCell';
import { MoveHandle } from './MoveHandle';
import { followData } from './positions';
import type { Range } from './ScrollFrame';
import type { DragListState } from './useDragList';

interface DragAreaProps {
  list: DragListState;
  range: Range;
  minHeight?: number | undefined;
  activeStyledKey?: string | undefined;
}

const [liftedRow] = resolveInputs(light.boxVariants.draggingRow);

/** The entries of a list that people may reorder. */
export function DragArea({ list, range, minHeight, activeStyledKey }: DragAreaProps) {
  const { order, preview, held, carried, layout, contents, measure, hand, grid, isMovable, nudge } = list;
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
          const isRaised = key === activeStyledKey || (key === held?.key && nudge.isNudged);
          const place = places.get(key);
          return (
            <ListCell
              key={key}
              id={key}
              {...cell}
              width={isGrid ? cell.width : undefined}
              minHeight={minHeight}
              onMeasure={measure}
              isGliding={held !== undefined || carried !== undefined}
              style={[
                isRaised && (isGrid ? styles.raised : [liftedRow, styles.raised]),
                key === carried?.key && styles.place,
                key === held?.onto && styles.target,
              ]}
            >
              <View nativeID={`${listId}${key}`} style={styles.content}>
                {contents.get(key)}
              </View>
              {place && isMovable(key) && (
                <MoveHandle
                  id={key}
                  labelledBy={`${listId}${key}`}
                  position={place}
                  count={seen.length}
                  nudge={nudge}
                />
              )}
            </ListCell>
          );
        })}
        {carried && (
          <Animated.View
            aria-hidden
            style={[
              styles.carried,
              { width: isGrid ? carried.cell.width : '100%', minHeight },
              !isGrid && liftedRow,
              liftedPlace,
            ]}
          >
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
  content: { flexGrow: 1 },
  raised: { zIndex: 1 },
  place: { opacity: 0.25 },
  target: { opacity: 0.5 },
  carried: { position: 'absolute', top: 0, left: 0, zIndex: 2, pointerEvents: 'none' },
  tile: { boxShadow: liftedRow.boxShadow, borderRadius: light.borderRadii.folder },
  goingIn: { transform: [{ scale: 0.75 }] },
});
