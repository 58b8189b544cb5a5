import { yupResolver } from '@hookform/resolvers/yup';
import { render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { useForm, useWatch } from 'react-hook-form';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { object, string } from 'yup';
import { Form } from './Form';
import { TagsInputField } from './TagsInputField';
import { TextField } from './TextField';

interface Values {
  name: string;
  phone: string;
  count: string;
  tags: string[];
  tagsInput: string;
}

const resolver = yupResolver(object({ name: string().required().min(3) })) as never;

function TestForm() {
  const form = useForm<Values>({
    defaultValues: { name: 'Milk', phone: '', count: '', tags: [], tagsInput: '' },
    resolver,
  });
  return (
    <Form form={form}>
      <TextField name="name" placeholder="Name" />
      <TextField name="phone" type="phone" placeholder="Phone" />
      <TextField name="count" type="number" placeholder="Count" />
      <TagsInputField name="tags" placeholderText="Tag" submitButtonLabel="Add" />
      <Text testID="values">{JSON.stringify(useWatch({ control: form.control }))}</Text>
    </Form>
  );
}

const values = () => JSON.parse(screen.getByTestId('values').textContent ?? '') as Values;
const field = (name: string) => screen.getByPlaceholderText<HTMLInputElement>(name);
const isMarked = (name: string) => field(name).getAttribute('aria-invalid') === 'true';

it('judges the new text at once, and only where the user has been', async () => {
  render(<TestForm />);
  const user = userEvent.setup();
  await user.type(field('Name'), 's');
  expect(isMarked('Name')).toBe(false);
  await user.clear(field('Name'));
  await waitFor(() => expect(isMarked('Name')).toBe(true));
  await user.type(field('Name'), 'Bread');
  await waitFor(() => expect(isMarked('Name')).toBe(false));
  await user.clear(field('Name'));
  await user.type(field('Name'), 'Ja');
  await waitFor(() => expect(isMarked('Name')).toBe(true));
  await user.type(field('Name'), 'm');
  await waitFor(() => expect(isMarked('Name')).toBe(false));
});

it('formats while typing', async () => {
  render(<TestForm />);
  const user = userEvent.setup();
  await user.type(field('Phone'), '212555012');
  expect(field('Phone').value).toBe('212555012');
  await user.type(field('Phone'), '3');
  expect(field('Phone').value).toBe('+1 212 555 0123');
  await user.type(field('Count'), '1a2');
  expect(values().count).toBe('12');
});

it('adds a tag by key, by button and when the field is left, once each', async () => {
  render(<TestForm />);
  const user = userEvent.setup();
  await user.type(field('Tag'), ' Gluten {Enter}  {Enter}Nuts');
  await user.click(screen.getByRole('button', { name: 'Add' }));
  await user.type(field('Tag'), 'Gluten');
  await user.click(field('Name'));
  expect(values().tags).toEqual(['Gluten', 'Nuts', 'Gluten']);
  await user.click(screen.getAllByRole('button', { name: 'Remove Gluten' })[0]!);
  expect(values().tags).toEqual(['Nuts', 'Gluten']);
});
