import { ReduceMotion, type WithSpringConfig } from 'react-native-reanimated';

// Without its animation a sheet doesn't open at all, so the system's setting can't hold here.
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
