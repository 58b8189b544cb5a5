import { Pressable, StyleSheet } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { ModalLayer } from '@/platform/layers/ModalLayer';
import { isPressOnTextField } from '@/platform/pointer/isPressOnTextField';
import { Box, type BoxProps } from '../primitives/Box';
import { Overlay } from './Overlay';
import { useLingering } from './useLingering';
import { useMenu } from './useMenu';

const FADE_MS = 300;

export interface ModalProps extends BoxProps {
  visible?: boolean | undefined;
  /** What it is, for those who don't see it. */
  label?: string | undefined;
  dismissable?: boolean | undefined;
  animationType?: 'fade' | 'none' | undefined;
  contentWidth?: BoxProps['width'];
  /** How strongly what lies behind is dimmed. */
  overlayOpacity?: number | undefined;
  /** Asks the host to close the modal. */
  onDismiss?: (() => void) | undefined;
  /** The system's way back was used. */
  onClose?: (() => void) | undefined;
}

/** A card above everything else. */
export function Modal({
  visible = false,
  label = 'Dialog',
  dismissable = true,
  animationType = 'fade',
  backgroundColor = 'white',
  borderRadius = 'card',
  contentWidth,
  overlayOpacity,
  onDismiss,
  onClose,
  children,
  ...props
}: ModalProps) {
  const fades = animationType === 'fade';
  const mounted = useLingering(visible, fades ? FADE_MS : 0);
  const dismiss = dismissable ? onDismiss : undefined;
  useMenu(dismiss, visible);

  if (!mounted || !(visible || fades)) return null;
  const goBack = () => {
    onClose?.();
    dismiss?.();
  };
  return (
    <ModalLayer label={label} active={visible} onBack={goBack}>
      <Overlay visible={visible} opacity={overlayOpacity} onPress={dismiss} />
      <Animated.View style={[styles.layer, fades && motion.fade, !visible && styles.gone]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={(press) => !isPressOnTextField(press) && dismiss?.()}
          style={styles.area}
        >
          <Box
            width={contentWidth}
            overflow="hidden"
            backgroundColor={backgroundColor}
            borderRadius={borderRadius}
            {...props}
          >
            {children}
          </Box>
        </Pressable>
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  gone: { opacity: 0, pointerEvents: 'none' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', cursor: 'auto' },
});

const motion = css.create({
  fade: {
    animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: FADE_MS,
    transitionProperty: 'opacity',
    transitionDuration: FADE_MS,
  },
});
