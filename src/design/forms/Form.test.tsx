import { act, fireEvent, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { expect, test } from 'vitest';
import { ActionButton } from '../buttons/ActionButton';
import { Form, followServer, type IsCurrent, useSubmitForm } from './Form';
import { TextField } from './TextField';

interface Event {
  name: string;
  place: string;
}

function EventForm({ saved, onSave }: { saved: Event; onSave: (isCurrent: IsCurrent) => void }) {
  const form = useForm({ values: saved, resetOptions: followServer });
  return (
    <Form form={form} onSubmit={(_, __, isCurrent) => onSave(isCurrent)}>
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
    type(typed);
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
