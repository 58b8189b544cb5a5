import { cleanup, configure } from '@testing-library/react';
import { afterEach } from 'vitest';
import { closeDialog, currentDialog } from '@/core/state/dialogs';

configure({ asyncUtilTimeout: 15_000 });
afterEach(() => {
  cleanup();
  // The next file goes on in the same process.
  for (let dialog = currentDialog(); dialog; dialog = currentDialog()) closeDialog(dialog.id);
});
