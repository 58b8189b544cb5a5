import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, it } from 'vitest';
import { closeDialog, currentDialog, showAlert, showDialog } from '@/core/state/dialogs';
import { DialogHost } from './DialogHost';

// Other tests leave questions unanswered.
beforeEach(() => {
  for (let left = currentDialog(); left; left = currentDialog()) closeDialog(left.id);
});

it('shows one dialog after the other and takes one answer for each', async () => {
  const answers: string[] = [];
  render(<DialogHost />);
  showAlert('Delete this list?', undefined, [
    { text: 'Cancel', style: 'cancel', onPress: () => answers.push('kept') },
    { text: 'Delete', style: 'destructive', onPress: () => answers.push('deleted') },
  ]);
  showDialog({
    kind: 'prompt',
    title: 'Rename',
    defaultValue: 'Old',
    buttons: [
      { text: 'Cancel', style: 'cancel', onPress: () => answers.push('cancelled') },
      { text: 'Save', onPress: (name) => answers.push(name) },
    ],
  });
  await userEvent.dblClick(await screen.findByRole('button', { name: 'Delete' }));
  const field = await screen.findByRole('textbox');
  expect(screen.queryByText('Delete this list?')).toBeNull();
  await userEvent.clear(field);
  await userEvent.type(field, 'New{Enter}');
  expect(answers).toEqual(['deleted', 'New']);
});

it('is cancelled by Escape, also from its text field', async () => {
  const answers: string[] = [];
  render(<DialogHost />);
  showDialog({
    kind: 'prompt',
    title: 'Rename',
    buttons: [
      { text: 'Cancel', style: 'cancel', onPress: () => answers.push('cancelled') },
      { text: 'Save', onPress: (name) => answers.push(name) },
    ],
  });
  await userEvent.type(await screen.findByRole('textbox'), 'New{Escape}');
  expect(answers).toEqual(['cancelled']);
});
