import { act, fireEvent, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { expect, test, vi } from 'vitest';
import { ActionButton } from '../buttons/ActionButton';
import { Form, useIsFormHeld, useSubmitForm } from './Form';
import { TextField } from './TextField';
import { useFollowingForm } from './useFollowingForm';

interface Event {
  name: string;
  place: string;
}

const close = vi.fn();
let answer: PromiseWithResolvers<void>;
let sent: Partial<Event>[];

function EventForm({ saved }: { saved: Event }) {
  const form = useFollowingForm({ values: saved });
  const save = (values: Event) => {
    const press = form.press(values);
    const ask = ({ idempotencyKey, ...changes }: Partial<Event> & { idempotencyKey: string }) => {
      sent.push(changes);
      return answer.promise;
    };
    void press.save(() => press.send('event', (event) => event, ask), { tell: () => () => {}, close });
  };
  return (
    <Form form={form} onSubmit={save}>
      <TextField name="name" placeholder="name" />
      <TextField name="place" placeholder="place" />
      <SaveButton isDirty={form.formState.isDirty} />
    </Form>
  );
}

function SaveButton({ isDirty }: { isDirty: boolean }) {
  const submit = useSubmitForm();
  const isHeld = useIsFormHeld();
  const label = `${isDirty ? 'Save' : 'Saved'}${isHeld ? '...' : ''}`;
  return <ActionButton variant="primaryAction" label={label} onPress={() => void submit()} />;
}

const type = (texts: Partial<Event>) => {
  for (const [field, value] of Object.entries(texts))
    fireEvent.change(screen.getByPlaceholderText(field), { target: { value } });
};
const shown = (field: string) => (screen.getByPlaceholderText(field) as HTMLInputElement).value;
const press = (label: string) => act(async () => screen.getByText(label).click());

const opened = { name: 'Haircut', place: 'Town' };
const renamed = { name: 'Haircut for Leo' };

test.each([
  [{}, {}, true],
  [{}, { ...renamed, place: 'Home' }, true],
  [{ name: 'Haircut for Rose' }, {}, false],
  [{ name: 'Haircut for Rose' }, renamed, false],
  [{ place: 'Home' }, renamed, false],
  [{ name: 'Haircut' }, {}, false],
  [{ name: 'Haircut' }, renamed, false],
])(
  'typed during a save: %j, changed on the server: %j; the form closes: %s',
  async (typed, changed, closes) => {
    close.mockClear();
    [answer, sent] = [Promise.withResolvers(), []];
    const { rerender } = render(<EventForm saved={opened} />);
    type(renamed);
    await press('Save');
    expect(sent).toEqual([renamed]);
    await act(async () => type(typed));
    rerender(<EventForm saved={{ ...opened, ...changed }} />);
    expect(screen.getByText(/\.\.\.$/)).toBeTruthy();
    await act(async () => answer.resolve());
    expect(close).toHaveBeenCalledTimes(closes ? 1 : 0);
    expect(screen.getByText(closes ? 'Saved' : 'Save')).toBeTruthy();
    // Whatever the server says then, what was typed stays.
    rerender(<EventForm saved={{ ...opened, ...renamed, ...changed }} />);
    expect({ name: shown('name'), place: shown('place') }).toEqual({
      ...opened,
      ...renamed,
      ...changed,
      ...typed,
    });
  },
);

function AddForm({ tell }: { tell: (isDirty: boolean) => void }) {
  const form = useForm({ defaultValues: { name: '' } });
  tell(form.formState.isDirty);
  return (
    <Form form={form} onSubmit={() => form.setValue('name', '', { shouldDirty: true })}>
      <TextField name="name" placeholder="name" />
      <SaveButton isDirty />
    </Form>
  );
}

test('a form that adds one thing after another has no changes once it is empty again', async () => {
  const told: boolean[] = [];
  render(<AddForm tell={(isDirty) => told.push(isDirty)} />);
  type(renamed);
  await press('Save');
  expect(told.at(-1)).toBe(false);
});
