import { View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { TextButton } from '@/design/buttons/TextButton';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Handle } from '@/design/sheets/Handle';
import { spacing } from '@/design/theme/tokens';

interface AnimatedHandleButtonProps {
  /** Of the height that the sheet has or is about to have; 0 while it is collapsed. */
  index: number;
  onPressOpen: () => void;
}

const GRABBER_HEIGHT = 4 + 2 * spacing.s;
const HIDDEN = { height: 0, opacity: 0, transform: [{ translateY: -100 }] };
const SHOWN = { opacity: 1, transform: [{ translateY: 0 }] };

/** A button while the sheet is collapsed, a grab bar once it is open. */
export function AnimatedHandleButton({ index, onPressOpen }: AnimatedHandleButtonProps) {
  const { bottom } = usePlatformInsets();
  const isCollapsed = index <= 0;
  const height = DASHBOARD_BOTTOM_TAB_BAR_HEIGHT + bottom;
  return (
    <Box overflow="hidden" backgroundColor="white">
      <Animated.View style={[motion.region, isCollapsed ? { ...SHOWN, height } : HIDDEN]}>
        {/* Stays the same one, which the focus returns to. */}
        <View style={{ display: isCollapsed ? 'flex' : 'none' }}>
          <OpenCalendarButton label="Open calendar" onPress={onPressOpen} />
        </View>
      </Animated.View>
      <Animated.View style={[motion.region, isCollapsed ? HIDDEN : { ...SHOWN, height: GRABBER_HEIGHT }]}>
        <Handle />
      </Animated.View>
    </Box>
  );
}

function OpenCalendarButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { bottom } = usePlatformInsets();
  return (
    <TextButton
      label={label}
      fontWeight="medium"
      minHeight={DASHBOARD_BOTTOM_TAB_BAR_HEIGHT + bottom}
      paddingBottom="xs"
      onPress={onPress}
    />
  );
}

const motion = css.create({
  region: { transitionProperty: ['height', 'opacity', 'transform'], transitionDuration: 250 },
});
