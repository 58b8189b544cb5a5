import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useBottomSheetIOSReduceMotionOverride } from '@/design/sheets/useBottomSheetIOSReduceMotionOverride';
import { useBottomSheetStyles } from '@/design/sheets/useBottomSheetStyles';

interface SelectionActionSheetProps {
  count: number;
  onMove: () => void;
}

const BAR_HEIGHT = 64;

/** What can be done with the tools that are picked. It is there as long as some are. */
export function SelectionActionSheet({ count, onMove }: SelectionActionSheetProps) {
  const { bottom } = usePlatformInsets();
  const { animationConfigs } = useBottomSheetIOSReduceMotionOverride();
  const raised = useBottomSheetStyles({ showShadow: true });
  const height = BAR_HEIGHT + bottom;
  const isOpen = count > 0;
  useBottomEdge(isOpen ? BAR_HEIGHT : 0);
  const sunk = useSharedValue(1);
  useEffect(() => {
    sunk.set(withSpring(isOpen ? 0 : 1, animationConfigs));
  }, [isOpen, sunk, animationConfigs]);
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: sunk.get() * (height + 20) }] }));
  return (
    <Animated.View style={[raised, { position: 'absolute', bottom: 0, width: '100%', height }, place]}>
      <Box
        aria-hidden={!isOpen}
        variant="basicRow"
        justifyContent="space-between"
        height={BAR_HEIGHT}
        paddingHorizontal={useSurfaceAwareGutters()}
      >
        <Text fontWeight="medium">{count} Items Selected</Text>
        <Button disabled={!isOpen} disabledOpacity={1} onPress={onMove}>
          <Box variant="basicRow" columnGap="xs" paddingVertical="s">
            <Icon name="FolderMinus" size={20} />
            <Text fontWeight="medium">Move to main folder</Text>
          </Box>
        </Button>
      </Box>
    </Animated.View>
  );
}
