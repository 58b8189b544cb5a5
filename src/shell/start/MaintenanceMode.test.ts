import { screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { logout } from '@/core/session/logout';
import { reactiveIsMaintenanceMode } from '@/core/state/reactiveVariables';
import { renderScreen } from '@/testing/renderScreen';
import { signInAs, startTestBackend } from '@/testing/testBackend';
import { MaintenanceMode } from './MaintenanceMode';

it('is left by a retry once the server answers again', async () => {
  let down = true;
  const backend = await startTestBackend({ fault: () => (down ? { status: 503 } : undefined) });
  reactiveIsMaintenanceMode(true);
  const { user } = await renderScreen(MaintenanceMode, { backend });

  await user.click(await screen.findByText('Retry'));
  expect(await screen.findByText('Retry')).toBeTruthy();
  expect(reactiveIsMaintenanceMode()).toBe(true);

  down = false;
  await user.click(screen.getByText('Retry'));
  await waitFor(() => expect(reactiveIsMaintenanceMode()).toBe(false));
});

it('is over for whoever logs in next', async () => {
  signInAs(await startTestBackend(), 'Nora');
  reactiveIsMaintenanceMode(true);
  await logout()();
  expect(reactiveIsMaintenanceMode()).toBe(false);
});
