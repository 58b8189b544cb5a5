import { act, fireEvent, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { expect, test } from 'vitest';
import { ActionButton } from '../buttons/ActionButton';
import { Form, type IsCurrent, useSubmitForm } from './Form';
import { TextField } from './TextField';
import { useFollowingForm } from './useFollowingForm';

interface Event {
  name: string;
  place: string;
}

interface EventFormProps {
  saved: Event;
  onSave: (isCurrent: IsCurrent, changed: Partial<Event>) => void;
}

function EventForm({ saved, onSave }: EventFormProps) {
  const form = useFollowingForm({ values: saved });
  return (
    <Form form={form} onSubmit={(_, changed, isCurrent) => onSave(isCurrent, changed)}>
      <TextField name="name" placeholder="name" />
      <TextField name="place" placeholder="place" />
      <SaveButton />
    </Form>
  );
}

function SaveButton() {
  const submit = useSubmitForm();
  return <ActionButton variant="primaryAction" label="Save" onPress={() => void submit()} />;
}

const type = (texts: Partial<Event>) => {
  for (const [field, value] of Object.entries(texts))
    fireEvent.change(screen.getByPlaceholderText(field), { target: { value } });
};

const opened = { name: 'Haircut', place: 'Town' };
const sent = { name: 'Haircut for Leo' };

test.each([
  [{}, {}, true],
  [{}, { ...sent, place: 'Home' }, true],
  [{ name: 'Haircut for Rose' }, {}, false],
  [{ name: 'Haircut for Rose' }, sent, false],
  [{ place: 'Home' }, sent, false],
  [{ name: 'Haircut' }, {}, false],
  [{ name: 'Haircut' }, sent, false],
])(
  'typed since the save: %j, changed on the server: %j; the form is current: %s',
  async (typed, changed, is) => {
    let isCurrent: IsCurrent | undefined;
    const formOf = (saved: Event) => (
      <EventForm
        saved={saved}
        onSave={(given) => {
          isCurrent = given;
        }}
      />
    );
    const { rerender } = render(formOf(opened));
    type(sent);
    await act(async () => screen.getByText('Save').click());
    await act(async () => type(typed));
    rerender(formOf({ ...opened, ...changed }));
    act(() => expect(isCurrent?.()).toBe(is));
    // Whatever the server says then, what was typed stays.
    rerender(formOf({ ...opened, ...sent, ...changed }));
    const shown = (field: string) => (screen.getByPlaceholderText(field) as HTMLInputElement).value;
    expect({ name: shown('name'), place: shown('place') }).toEqual({
      ...opened,
      ...sent,
      ...changed,
      ...typed,
    });
  },
);

test('what is typed back after an answer was lost is sent, and stays when the server tells what it had taken', async () => {
  const sentFields: Partial<Event>[] = [];
  const formOf = (saved: Event) => (
    <EventForm saved={saved} onSave={(_, changed) => sentFields.push(changed)} />
  );
  const { rerender } = render(formOf(opened));
  type(sent);
  await act(async () => screen.getByText('Save').click());
  await act(async () => type({ name: opened.name }));
  await act(async () => screen.getByText('Save').click());
  expect(sentFields).toEqual([sent, { name: opened.name }]);
  rerender(formOf({ ...opened, ...sent }));
  expect(screen.getByPlaceholderText('name')).toHaveProperty('value', opened.name);
});

function AddForm({ tell }: { tell: (isDirty: boolean) => void }) {
  const form = useForm({ defaultValues: { name: '' } });
  tell(form.formState.isDirty);
  return (
    <Form form={form} onSubmit={() => form.setValue('name', '', { shouldDirty: true })}>
      <TextField name="name" placeholder="name" />
      <SaveButton />
    </Form>
  );
}

test('a form that adds one thing after another has no changes once it is empty again', async () => {
  const told: boolean[] = [];
  render(<AddForm tell={(isDirty) => told.push(isDirty)} />);
  type(sent);
  await act(async () => screen.getByText('Save').click());
  expect(told.at(-1)).toBe(false);
});
