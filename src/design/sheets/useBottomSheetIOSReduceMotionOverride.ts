import { ReduceMotion, type WithSpringConfig } from 'react-native-reanimated';

// Sheets slide even where the system asks for less motion: how they come shows how they are put away.
const motion: { animationConfigs: WithSpringConfig } = {
  animationConfigs: {
    stiffness: 200,
    damping: 16,
    mass: 0.5,
    overshootClamping: true,
    reduceMotion: ReduceMotion.Never,
  },
};

export const useBottomSheetIOSReduceMotionOverride = () => motion;
