import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';
import { navigationRef } from '@/core/navigation/navigationRef';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { onEscape } from '@/platform/keyboard/escape';
import { LoadingScreen } from './LoadingScreen';

/** Escape closes what is on top: this screen, or one inside it. */
function ModalScreen({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // Ahead of the forms and sheets inside, which hear the key first.
  useLayoutEffect(() => (isFocused ? onEscape(() => navigationRef.goBack()) : undefined), [isFocused]);
  return <WaitForCode fallback={<LoadingScreen />}>{children}</WaitForCode>;
}

/** For the modal screens of a stack. */
export const modalLayout = ({ children }: { children: ReactNode }) => <ModalScreen>{children}</ModalScreen>;
