import { useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import {
  closeDialog,
  currentDialog,
  type DialogButton,
  type QueuedDialog,
  watchDialogs,
} from '@/core/state/dialogs';
import { ModalLayer } from '@/platform/layers/ModalLayer';
import { useHandleEscapeKey } from '../modals/useHandleEscapeKey';
import { useMenu } from '../modals/useMenu';
import { ActionSheet } from './ActionSheet';
import { FIRST_ANSWER_ID } from './DialogAnswer';
import { DialogCard } from './DialogCard';

const COMING_MS = 120;
const LEAVING_MS = 180;

/** Draws the dialogs of the queue, one after the other, over everything else. Mounted once, at the root. */
export function DialogHost() {
  const current = useSyncExternalStore(watchDialogs, currentDialog, currentDialog);
  const [shown, setShown] = useState(current);
  if (!shown && current) setShown(current);
  const leaving = shown !== current;

  // An answered dialog stays while it fades, so the second tap of a double tap meets neither the next one
  // nor the screen.
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => setShown(current), LEAVING_MS);
    return () => clearTimeout(timer);
  }, [leaving, current]);

  return shown ? <DialogWindow key={shown.id} dialog={shown} active={!leaving} /> : null;
}

interface DialogWindowProps {
  dialog: QueuedDialog;
  active: boolean;
}

function DialogWindow({ dialog, active }: DialogWindowProps) {
  const answer = (button?: DialogButton, value = '') => {
    if (currentDialog()?.id !== dialog.id) return;
    closeDialog(dialog.id);
    button?.onPress?.(value);
  };
  const dismiss = () => {
    if (dialog.kind === 'actionSheet') return answer();
    const cancel = dialog.buttons.find((button) => button.style === 'cancel');
    if (cancel) answer(cancel);
    else if (dialog.kind === 'alert' && dialog.buttons.length < 2) answer(dialog.buttons[0]);
  };
  const isMenu = dialog.kind === 'actionSheet';
  useHandleEscapeKey(dismiss, active && !isMenu);
  useMenu(dismiss, active && isMenu);

  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = active ? 1 : 0;
    const duration = active ? COMING_MS : LEAVING_MS;
    Animated.timing(opacity, { toValue, duration, useNativeDriver: false }).start();
  }, [active, opacity]);

  return (
    <ModalLayer
      label={dialog.title ?? dialog.message}
      active={active}
      initialFocusId={FIRST_ANSWER_ID}
      onBack={dismiss}
    >
      <Animated.View style={[styles.layer, { opacity }]}>
        {dialog.kind === 'actionSheet' ? (
          <ActionSheet dialog={dialog} onAnswer={answer} />
        ) : (
          <DialogCard dialog={dialog} onAnswer={answer} />
        )}
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1, backgroundColor: 'rgba(38, 38, 38, 0.5)' } });
