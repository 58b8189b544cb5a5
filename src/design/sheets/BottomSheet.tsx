import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type DimensionValue, PanResponder, Pressable, StyleSheet, View } from 'react-native';
import FadingView, { css } from 'react-native-reanimated';
import { ModalLayer } from '@/platform/layers/ModalLayer';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { useLingering } from '../modals/useLingering';
import { useMenu } from '../modals/useMenu';
import { Box } from '../primitives/Box';

const FADE_MS = 200;
const OPENING_MS = 300;
const CLOSING_MS = 500;
/** In points per millisecond. */
const FLING_SPEED = 1;

export interface BottomSheetProps {
  visible: boolean;
  /** What it is, for those who don't see it. */
  label?: string;
  height?: DimensionValue;
  showIndicator?: boolean;
  hideBackdrop?: boolean;
  preventBackdropClose?: boolean;
  /** The sheet has slid out: the host turns `visible` off. */
  onRequestClose: () => void;
  children?: ReactNode;
}

/** A sheet that its host shows and hides by an input, in a layer over the whole window. */
export function BottomSheet(props: BottomSheetProps) {
  const mounted = useLingering(props.visible, FADE_MS);
  return mounted ? <SheetLayer {...props} /> : null;
}

function SheetLayer({
  visible,
  label = 'Sheet',
  height = '50%',
  showIndicator,
  hideBackdrop,
  preventBackdropClose,
  onRequestClose,
  children,
}: BottomSheetProps) {
  const window = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(window.height));

  const slideTo = (toValue: number, duration: number, onEnd?: () => void) =>
    Animated.timing(offset, { toValue, duration, useNativeDriver: false }).start(({ finished }) => {
      if (finished) onEnd?.();
    });
  const close = () => slideTo(window.height, CLOSING_MS, onRequestClose);
  useMenu(close, visible);
  useEffect(() => {
    if (visible)
      Animated.timing(offset, { toValue: 0, duration: OPENING_MS, useNativeDriver: false }).start();
  }, [visible, offset]);

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dy }) => offset.setValue(dy),
    onPanResponderRelease: (_, { dy, vy }) => {
      if (dy > 0 && vy > FLING_SPEED && !preventBackdropClose) close();
      else slideTo(0, OPENING_MS);
    },
  });

  return (
    <ModalLayer label={label} active={visible} onBack={close}>
      <FadingView.View style={[layer.shown, !visible && layer.leaving]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={preventBackdropClose ? undefined : close}
          style={[StyleSheet.absoluteFill, styles.backdrop, hideBackdrop && styles.clear]}
        />
        <Animated.View
          {...panHandlers}
          style={{
            height,
            backgroundColor: 'white',
            transform: [
              {
                translateY: offset.interpolate({
                  inputRange: [0, 1],
                  outputRange: [0, 1],
                  extrapolateLeft: 'clamp',
                }),
              },
            ],
          }}
        >
          {showIndicator ? <Box variant="dragIndicator" backgroundColor="greyLightest" /> : null}
          <View style={styles.content} onStartShouldSetResponder={() => true}>
            {children}
          </View>
        </Animated.View>
      </FadingView.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(38,38,38,0.8)', cursor: 'auto' },
  clear: { backgroundColor: 'rgba(38,38,38,0.0)' },
  content: { flex: 1 },
});

const layer = css.create({
  shown: {
    flex: 1,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: FADE_MS,
    transitionProperty: 'opacity',
    transitionDuration: FADE_MS,
  },
  leaving: { opacity: 0 },
});
