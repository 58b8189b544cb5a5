import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { FontScale, MEAL_PLAN_LIST_HEADER_HEIGHT } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { TextButton } from '@/design/buttons/TextButton';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useLingering } from '@/design/modals/useLingering';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { monthName } from './mealPlanRows';

const HIDDEN_Y = -119;
const SLIDE_MS = 300;

interface StickyDateHeaderProps {
  visible: boolean;
  /** The first day of the month. */
  date: string;
  onPressCalendar: () => void;
  onPressToday: () => void;
}

/** The month at the top of the list, and the way to other days. */
export function StickyDateHeader({ visible, date, onPressCalendar, onPressToday }: StickyDateHeaderProps) {
  const y = useSharedValue(HIDDEN_Y);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  useEffect(() => {
    y.set(withTiming(visible ? 0 : HIDDEN_Y, { duration: SLIDE_MS }));
  }, [visible, y]);
  if (!useLingering(visible, SLIDE_MS)) return null;
  return (
    <Animated.View style={[styles.bar, slide]}>
      <SurfaceAwareContainer
        variant="basicRow"
        height={MEAL_PLAN_LIST_HEADER_HEIGHT}
        justifyContent="space-between"
        columnGap="s"
        backgroundColor="white"
        borderBottomWidth={StyleSheet.hairlineWidth}
        borderBottomColor="greyLight"
      >
        <Button
          hitSlop={12}
          accessibilityLabel={`${monthName(date)}, choose a day`}
          onPress={onPressCalendar}
        >
          <Box variant="basicRow" columnGap="xs">
            <Text fontWeight="medium" maxFontSizeMultiplier={FontScale.Point3}>
              {monthName(date)}
            </Text>
            <Icon name="CaretDown" size={10} />
          </Box>
        </Button>
        <TextButton label="Jump to today" hitSlop={12} flexShrink={1} onPress={onPressToday} />
      </SurfaceAwareContainer>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 } });
