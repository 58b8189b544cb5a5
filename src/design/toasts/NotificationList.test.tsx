import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it } from 'vitest';
import { type NotificationApi, NotificationList } from './NotificationList';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets };

function showNotices(): NotificationApi {
  const api = createRef<NotificationApi>();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NotificationList ref={api} />
    </SafeAreaProvider>,
  );
  return api.current!;
}

// They fade in.
const texts = () => screen.queryAllByRole('status', { hidden: true }).map(({ textContent }) => textContent);

it('takes back the last of a series, then the one before, and closes what is left at once', async () => {
  const { notify } = showNotices();
  const back: string[] = [];
  const reactionButtonLabel = 'Undo';
  act(() => {
    for (const description of ['Eggs', 'Bread', 'Soap', 'Rice'])
      notify({ title: 'Done:', description, reactionButtonLabel, reaction: () => back.push(description) });
  });
  expect(texts()).toEqual(['Done:RiceUndo']);
  await userEvent.click(screen.getByText('Undo'));
  await userEvent.click(screen.getByText('Undo'));
  expect(back).toEqual(['Rice', 'Soap']);
  expect(texts()).toEqual(['Done:BreadUndo']);
  await userEvent.click(screen.getByLabelText('Close'));
  expect(texts()).toEqual([]);
});

it('keeps apart what waits for different things', () => {
  const { notify } = showNotices();
  const lasting = { title: 'Not added:', shouldPersist: true };
  act(() => {
    notify({ ...lasting, description: 'Eggs' });
    notify({ ...lasting, description: 'Bread' });
    notify({ ...lasting, description: 'Eggs' });
    notify({ title: 'Not saved', description: 'No connection.' });
  });
  expect(texts()).toEqual(['Not added:Eggs', 'Not added:Bread', 'Not savedNo connection.']);
});

it('clears what has been told, not what is still so', () => {
  const { notify, clearAll } = showNotices();
  act(() => {
    notify({ title: 'Not sent:', description: 'See you at six', shouldPersist: true, isOngoing: true });
    notify({ title: 'Event was added', shouldPersist: true });
  });
  act(() => clearAll());
  expect(texts()).toEqual(['Not sent:See you at six']);
});
