import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CategoryItem } from './CategoryItem';

it('shows the name that somebody else gives a category, but not over what is being typed', () => {
  const row = (name: string) => (
    <CategoryItem item={{ id: 'soups', name }} onPressDelete={() => {}} onDoneEditing={() => {}} />
  );
  const { rerender } = render(row('Soups'));
  const field = screen.getByLabelText<HTMLInputElement>('Category name');
  rerender(row('Broths'));
  expect(field.value).toBe('Broths');
  fireEvent.change(field, { target: { value: 'Stews' } });
  rerender(row('Bouillons'));
  expect(field.value).toBe('Stews');
});

it('shows the old name again when none is left', () => {
  render(
    <CategoryItem item={{ id: 'soups', name: 'Soups' }} onPressDelete={() => {}} onDoneEditing={() => {}} />,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Category name');
  act(() => field.focus());
  fireEvent.change(field, { target: { value: ' ' } });
  act(() => field.blur());
  expect(field.value).toBe('Soups');
});
