import { screen, waitFor } from '@testing-library/react';
import { format } from 'date-fns';
import { expect, it } from 'vitest';
import { ticks } from '@/features/tools/ticks/ticks';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { CheckButton } from './CheckButton';

const colors = { backgroundColor: '#ffffff' };
const doneMessage = 'Marked complete:';

async function showDishwasher() {
  const backend = await startTestBackend();
  const series = backend.store
    .table('schedules')
    .all()
    .find(({ name }) => name === 'Empty the dishwasher');
  const today = format(new Date(), 'yyyy-MM-dd');
  const view = await renderScreen(
    () => <CheckButton taskId={series?.id ?? ''} colors={colors} instanceStart={today} />,
    { backend },
  );
  const exclusions = () => backend.store.table('schedules').get(series?.id ?? '')?.exdates.length;
  return { ...view, exclusions, button: await screen.findByRole('checkbox') };
}

it('takes two quick taps for one, and says what is done once it is', async () => {
  const { user, button, exclusions } = await showDishwasher();
  await user.dblClick(button);
  await screen.findByText(doneMessage);
  await waitFor(() => expect(exclusions()).toBe(1));
  expect(screen.getAllByText(doneMessage)).toHaveLength(1);
});

it('keeps a tick without a connection, and calls nothing done that is not saved', async () => {
  const { user, button, exclusions } = await showDishwasher();
  const network = globalThis.fetch;
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  await user.click(button);
  await waitFor(() => expect(button.getAttribute('aria-checked')).toBe('true'));
  expect(screen.queryByText(doneMessage)).toBeNull();
  globalThis.fetch = network;
  await waitFor(() => expect(ticks.all()).toEqual([]));
  expect(exclusions()).toBe(1);
});
