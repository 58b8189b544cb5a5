import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { WaitingNote } from './WaitingNote';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('moves nothing in the chat for a message that is sent within a second', () => {
  const sentAt = new Date().toISOString();
  const { unmount } = render(<WaitingNote id="late" sentAt={sentAt} />);
  act(() => void vi.advanceTimersByTime(900));
  expect(screen.queryByText('Waiting to be sent…')).toBeNull();
  act(() => void vi.advanceTimersByTime(100));
  expect(screen.queryByText('Waiting to be sent…')).not.toBeNull();
  // Scrolled out of sight and back, it is there at once.
  unmount();
  render(<WaitingNote id="late" sentAt={sentAt} />);
  expect(screen.queryByText('Waiting to be sent…')).not.toBeNull();
});
