import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';

interface AccordionProps {
  expanded: boolean;
  /** Always on top. */
  StaticComponent?: ComponentInput;
  CollapsedComponent?: ComponentInput;
  /** Only made while it is in sight. */
  ExpandedComponent?: ComponentInput;
  /** Told whenever an animation of the height ends or is cut short. */
  onHeightChange?: ((height: number, expanded: boolean) => void) | undefined;
  /** What else counts as a change of the height. */
  onHeightChangeDeps?: readonly unknown[] | undefined;
}

export function Accordion({
  expanded,
  StaticComponent,
  CollapsedComponent,
  ExpandedComponent,
  onHeightChange,
  onHeightChangeDeps = [],
}: AccordionProps) {
  const [heights, setHeights] = useState<{ fixed?: number; collapsed?: number; expanded?: number }>({});
  const height = useSharedValue<number | undefined>(undefined);
  const shown = expanded ? heights.expanded : heights.collapsed;
  const target = heights.fixed === undefined || shown === undefined ? undefined : heights.fixed + shown;

  /** What folds in stays in sight until it has. */
  const [isUnfolded, setIsUnfolded] = useState(expanded);
  if (expanded && !isUnfolded) setIsUnfolded(true);
  const showsExpanded = expanded || (isUnfolded && heights.collapsed !== undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what else counts as a change
  useEffect(() => {
    if (target === undefined) return;
    const report = () => {
      setIsUnfolded(expanded);
      onHeightChange?.(target, expanded);
    };
    if (height.get() === undefined) {
      height.set(target);
      report();
    } else {
      height.set(withTiming(target, { duration: 200 }, () => scheduleOnRN(report)));
    }
  }, [target, expanded, height, ...onHeightChangeDeps]);

  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // Under another screen everything measures nothing, and so does the part that isn't shown.
      if (layout.width > 0) setHeights((last) => ({ ...last, [part]: layout.height }));
    };
  // Until it is measured, it is as high as what it holds.
  const frame = useAnimatedStyle(() => ({ height: height.get() }));
  return (
    <Animated.View style={[{ overflow: 'hidden' }, frame]}>
      <View style={{ flexShrink: 0 }}>
        <View style={{ zIndex: 1 }} onLayout={measure('fixed')}>
          {renderPropsComponent(StaticComponent)}
        </View>
        <View style={{ display: showsExpanded ? 'none' : 'flex' }} onLayout={measure('collapsed')}>
          {renderPropsComponent(CollapsedComponent)}
        </View>
        <View style={{ display: showsExpanded ? 'flex' : 'none' }} onLayout={measure('expanded')}>
          {showsExpanded && renderPropsComponent(ExpandedComponent)}
        </View>
      </View>
    </Animated.View>
  );
}
