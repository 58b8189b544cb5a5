import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import type { AccountAccess } from './SignInWithEmailButton';

const { AccountAccessSheet } = loadLater(() => import('./AccountAccessSheet'), true);

export interface AccountAccessControls {
  show: () => void;
  hide: () => void;
}

interface AccountAccessBottomSheetProps {
  variant: AccountAccess;
  ref: Ref<AccountAccessControls>;
}

/** What sheets are made of loads after the first screen, or when somebody is faster than that. */
export function AccountAccessBottomSheet({ variant, ref }: AccountAccessBottomSheetProps) {
  const [open, setOpen] = useState<boolean>();
  useImperativeHandle(ref, () => ({ show: () => setOpen(true), hide: () => setOpen(false) }), []);
  if (open === undefined) return null;
  return (
    <WaitForCode fallback={<ActivityIndicator style={StyleSheet.absoluteFill} pointerEvents="none" />}>
      <AccountAccessSheet variant={variant} open={open} onClose={() => setOpen(false)} />
    </WaitForCode>
  );
}
