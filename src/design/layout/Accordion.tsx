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
  const [heights, setHeights] = useState({ fixed: 0, collapsed: 0, expanded: 0 });
  const height = useSharedValue(0);
  const target = heights.fixed + (expanded ? heights.expanded : heights.collapsed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what else counts as a change
  useEffect(() => {
    const report = () => onHeightChange?.(target, expanded);
    height.set(withTiming(target, { duration: 200 }, () => scheduleOnRN(report)));
  }, [target, expanded, height, ...onHeightChangeDeps]);

  const measure =
    (part: keyof typeof heights) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // A part that isn't shown reports nothing of use.
      if (part === 'fixed' || (part === 'expanded') === expanded)
        setHeights((last) => ({ ...last, [part]: layout.height }));
    };
  const frame = useAnimatedStyle(() => ({ height: height.get() }));
  return (
    <Animated.View style={[{ overflow: 'hidden' }, frame]}>
      <View style={{ position: 'absolute', top: 0, width: '100%' }}>
        <View style={{ zIndex: 1 }} onLayout={measure('fixed')}>
          {renderPropsComponent(StaticComponent)}
        </View>
        <View style={{ display: expanded ? 'none' : 'flex' }} onLayout={measure('collapsed')}>
          {renderPropsComponent(CollapsedComponent)}
        </View>
        <View style={{ display: expanded ? 'flex' : 'none' }} onLayout={measure('expanded')}>
          {renderPropsComponent(ExpandedComponent)}
        </View>
      </View>
    </Animated.View>
  );
}
