import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { closeDialog, currentDialog, showAlert } from '@/core/state/dialogs';
import { useSafeAutofocus } from './useSafeAutofocus';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('leaves the focus where somebody answers questions until the last one is answered', async () => {
  const focus = vi.fn();
  renderHook(useSafeAutofocus).result.current({ autofocus: true, focus, blur: () => {} });
  showAlert('Rename Note');
  showAlert('Not saved');
  vi.runAllTimers();
  closeDialog(currentDialog()!.id);
  await Promise.resolve();
  expect(focus).not.toHaveBeenCalled();
  closeDialog(currentDialog()!.id);
  await Promise.resolve();
  expect(focus).toHaveBeenCalledOnce();
});
