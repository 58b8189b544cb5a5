import { type ComponentRef, type ComponentType, type ReactNode, useEffect, useId, useRef } from 'react';
import {
  type DimensionValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { holdFocus } from '@/platform/focus/holdFocus';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { ModalLayer } from '@/platform/layers/ModalLayer';
import { clip } from '@/platform/views/clip';
import { useLingering } from '../modals/useLingering';
import { useMenu } from '../modals/useMenu';
import { Handle } from './Handle';
import { useOpenSheet } from './openSheets';
import { SheetScroll } from './SheetList';
import { useBottomSheetStyles } from './useBottomSheetStyles';
import { useSheetPlace } from './useSheetPlace';

const SLIDING_MS = 250;
const DEPTHS = [0, 1];

export type SheetVariant = 'modal' | 'modal-no-header';

export interface SheetInputs {
  /** What it is, for those who don't see it. */
  label?: string;
  /** One height: in points, or as a part of the height there is, "50%". */
  snapPoints: readonly [DimensionValue];
  showBackdrop?: boolean;
  showHandle?: boolean;
  handleComponent?: ComponentType;
  /** Stays at the bottom edge, below the content. */
  footerComponent?: ComponentType;
  enableOverDrag?: boolean;
  preventCloseOnTapOutside?: boolean;
  /** Only for a sheet inside its screen. */
  style?: StyleProp<ViewStyle>;
  /** It is out of sight. */
  onRequestClose?: () => void;
  children?: ReactNode;
}

interface SheetProps extends SheetInputs {
  /** Inside its screen, "modal" with a header that is dimmed along; without it, above every screen. */
  variant?: SheetVariant | undefined;
  /** The host alone decides. */
  open: boolean;
  /** Somebody would like it closed: by a drag, a press beside it, Escape or the back button. */
  onClose: () => void;
}

/** A sheet at the bottom edge, where its host leads it. Closed, it doesn't exist. */
export function Sheet(props: SheetProps) {
  const isThere = useLingering(props.open, SLIDING_MS, props.onRequestClose);
  // The second tap of a double tap must not choose what slides beneath the finger, such as "Yes, delete".
  const isUntouchable = useLingering(!props.open, SLIDING_MS);
  return isThere ? <ShownSheet {...props} isUntouchable={isUntouchable} /> : null;
}

interface ShownSheetProps extends SheetProps {
  isUntouchable: boolean;
}

function ShownSheet(props: ShownSheetProps) {
  const { variant, open, onClose, label = 'Options', showBackdrop = false } = props;
  const id = useId();
  const view = useRef<ComponentRef<typeof View>>(null);
  useMenu(onClose, open);
  useOpenSheet(open);
  const dimsHeader = open && showBackdrop && variant === 'modal';
  useEffect(() => {
    if (!dimsHeader) return;
    reactiveOptionMenuVisible(true);
    return () => void reactiveOptionMenuVisible(false);
  }, [dimsHeader]);
  // Without a backdrop, what lies behind stays in use.
  const isAlone = open && showBackdrop && variant !== undefined;
  useEffect(() => (isAlone && view.current ? holdFocus(view.current) : undefined), [isAlone]);

  if (!variant)
    return (
      <ModalLayer label={label} active={open} initialFocusId={id} onBack={onClose}>
        <View id={id} tabIndex={-1} onAccessibilityEscape={onClose} style={styles.layer}>
          <SheetArea {...props} style={undefined} />
        </View>
      </ModalLayer>
    );
  return (
    <View
      ref={view}
      role="dialog"
      aria-label={label}
      aria-modal={showBackdrop}
      tabIndex={-1}
      onAccessibilityEscape={onClose}
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <SheetArea {...props} />
    </View>
  );
}

function SheetArea({
  open,
  isUntouchable,
  onClose,
  snapPoints: [height],
  showBackdrop,
  showHandle,
  handleComponent: SheetHandle = Handle,
  footerComponent: Footer,
  enableOverDrag,
  preventCloseOnTapOutside,
  style,
  children,
}: ShownSheetProps) {
  const { gesture, view, scrolled, sheetStyle, backdropStyle, measure } = useSheetPlace({
    depth: open ? 0 : 1,
    depths: DEPTHS,
    onDrag: onClose,
    enableOverDrag,
  });
  const flat = useBottomSheetStyles({ showShadow: false });
  const isLeast = typeof height === 'number';
  return (
    <KeyboardAvoidingView style={[styles.area, clip]}>
      {showBackdrop && (
        // Clear by itself, as phones don't let anybody press what is faded out.
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={preventCloseOnTapOutside ? undefined : onClose}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        >
          <Animated.View style={[styles.shade, backdropStyle]} />
        </Pressable>
      )}
      {/* Takes what is pressed where the sheet is about to be. */}
      <View
        collapsable={false}
        onLayout={measure}
        style={[styles.frame, isLeast ? styles.least : { height }]}
      >
        {/* Large letters need more, a low window has less. */}
        {isLeast && <View style={{ height }} />}
        <GestureDetector gesture={gesture}>
          <Animated.View
            ref={view}
            collapsable={false}
            style={[styles.sheet, style ?? flat, isUntouchable && styles.untouchable, sheetStyle]}
          >
            {showHandle && <SheetHandle />}
            <View style={styles.content}>
              <SheetScroll value={{ gesture, scrolled }}>{children}</SheetScroll>
            </View>
            {Footer && <Footer />}
            {enableOverDrag && <View style={styles.beneath} />}
          </Animated.View>
        </GestureDetector>
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, pointerEvents: 'box-none' },
  area: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  backdrop: { cursor: 'auto' },
  shade: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  frame: { flexShrink: 1, flexDirection: 'row' },
  least: { maxHeight: '90%' },
  sheet: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, flexShrink: 1 },
  beneath: { position: 'absolute', top: '100%', width: '100%', height: '25%', backgroundColor: 'white' },
  untouchable: { pointerEvents: 'none' },
});
