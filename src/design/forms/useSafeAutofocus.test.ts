import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { closeDialog, currentDialog, showAlert } from '@/core/state/dialogs';
import { useSafeAutofocus } from './useSafeAutofocus';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('leaves the focus where somebody answers a question', () => {
  const focus = vi.fn();
  const settle = () =>
    renderHook(useSafeAutofocus).result.current({ autofocus: true, focus, blur: () => {} });
  settle();
  showAlert('Rename Note');
  vi.runAllTimers();
  expect(focus).not.toHaveBeenCalled();
  closeDialog(currentDialog()!.id);
  settle();
  vi.runAllTimers();
  expect(focus).toHaveBeenCalledOnce();
});
