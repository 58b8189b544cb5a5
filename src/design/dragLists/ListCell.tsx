import { memo, type ReactNode, useLayoutEffect, useRef } from 'react';
import { type HostInstance, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GlidingView } from '@/platform/views/GlidingView';

interface ListCellProps {
  id: string;
  x: number;
  y: number;
  width: number | undefined;
  height: number;
  minHeight: number | undefined;
  onMeasure: (id: string, height: number) => void;
  isGliding?: boolean;
  /** To where another one lay a moment ago. */
  hasMoved: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One entry at its place. It tells its height before it is seen, and again when it grows. */
export const ListCell = memo(function ListCell({
  id,
  x,
  y,
  width,
  height,
  minHeight,
  onMeasure,
  isGliding = false,
  hasMoved,
  style,
  children,
}: ListCellProps) {
  const view = useRef<HostInstance>(null);
  const measure = () => {
    const { offsetWidth = 0, offsetHeight = 0 } = view.current ?? {};
    // Behind another screen nothing has a size; a list that shrank there would come back scrolled to its top.
    if (offsetWidth > 0 && Math.abs(offsetHeight - height) >= 1) onMeasure(id, offsetHeight);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another content or width changes the height.
  useLayoutEffect(measure, [children, width]);
  return (
    <GlidingView
      ref={view}
      role="listitem"
      onLayout={measure}
      isGliding={isGliding}
      style={[
        styles.cell,
        { width: width ?? '100%', minHeight, transform: [{ translateX: x }, { translateY: y }] },
        style,
        hasMoved && styles.untouchable,
      ]}
    >
      {children}
    </GlidingView>
  );
});

const styles = StyleSheet.create({
  cell: { position: 'absolute', top: 0, left: 0 },
  // A press was meant for what lay here a moment ago.
  untouchable: { pointerEvents: 'none' },
});
