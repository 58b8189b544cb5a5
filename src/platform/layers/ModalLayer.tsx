import { useEffect } from 'react';
// biome-ignore lint/style/noRestrictedImports: it knows which field has the focus
import { AppState, codegenNativeCommands, type HostInstance, Modal, TextInput } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import type { ModalLayerProps } from './ModalLayer.types';
import { StrayTapGuard } from './StrayTapGuard';

const { focus } = codegenNativeCommands<{ focus: (field: HostInstance) => void }>({
  supportedCommands: ['focus'],
});

/** Only a window with the focus gets the keyboard. A field that took the focus earlier asks for it again. */
function askForKeyboard(): void {
  const field = TextInput.State.currentlyFocusedInput();
  if (field) focus(field);
}

/** A transparent window above everything else, which alone takes touches and keys. */
export function ModalLayer({ label, onBack, children }: ModalLayerProps) {
  useEffect(() => {
    // The app's own window loses the focus to this one, and gets it back some time after this one has gone.
    const opening = AppState.addEventListener('blur', askForKeyboard);
    return () => {
      opening.remove();
      const closing = AppState.addEventListener('focus', () => {
        closing.remove();
        askForKeyboard();
      });
    };
  }, []);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel={label}
      onShow={askForKeyboard}
      onRequestClose={onBack}
    >
      {/* Gestures of the app's own window don't reach into this one. */}
      <GestureHandlerRootView>
        {children}
        <StrayTapGuard />
      </GestureHandlerRootView>
    </Modal>
  );
}
