import { act, renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import type { FieldValues } from 'react-hook-form';
import { expect, it, vi } from 'vitest';
import { followSave } from './followSave';
import { useFollowingForm } from './useFollowingForm';

it.each([
  [
    ['Ann', 'Bob', 'Cleo'],
    ['Bob', 'Dan'],
    ['Bob', 'Dan', 'Cleo'],
  ],
  [['Ann'], ['Ann', 'Bob', 'Dan'], ['Ann', 'Dan']],
  [[], ['Ann', 'Bob'], []],
])('makes of %j here and %j there %j', (mine, theirs, expected) => {
  const begin = ([name, people]: [string, string[]]) => useFollowingForm({ values: { name, people } });
  const { result, rerender } = renderHook(begin, { initialProps: ['Trip', ['Ann', 'Bob']] });
  act(() => result.current.setValue('people', mine, { shouldDirty: true }));
  rerender(['Journey', theirs]);
  expect(result.current.getValues()).toEqual({ name: 'Journey', people: expected });
});

it.each([
  ['taken out again', ['Ann'], [['Ann', 'Bob']], ['Ann']],
  [
    'taken out again, Dan added by others',
    ['Ann'],
    [
      ['Ann', 'Dan'],
      ['Ann', 'Dan', 'Bob'],
    ],
    ['Ann', 'Dan'],
  ],
  ['left in, Dan added by others', ['Ann', 'Bob'], [['Ann', 'Dan']], ['Ann', 'Dan', 'Bob']],
])('Bob, added and sent, then %s', (_, mine, news, expected) => {
  const begin = (people: string[]) => useFollowingForm({ values: { people } });
  const { result, rerender } = renderHook(begin, { initialProps: ['Ann'] });
  const choose = (people: string[]) => result.current.setValue('people', people, { shouldDirty: true });
  act(() => choose(['Ann', 'Bob']));
  const { isCurrent } = followSave(result.current);
  isCurrent.follow();
  act(() => choose(mine));
  for (const people of news) rerender(people);
  expect(result.current.getValues('people')).toEqual(expected);
  act(() => expect(isCurrent()).toBe(mine.includes('Bob')));
  expect(result.current.getValues('people')).toEqual(expected);
});

it('brings back no photo that was taken out here when others change something else', () => {
  const photo = { key: 'beach', url: 'https://a.example/beach' };
  const begin = (name: string) => useFollowingForm<FieldValues>({ values: { name, photo } });
  const { result, rerender } = renderHook(begin, { initialProps: 'Trip' });
  act(() => result.current.setValue('photo', null, { shouldDirty: true }));
  rerender('Journey');
  expect(result.current.getValues()).toEqual({ name: 'Journey', photo: null });
});

it('rests when a part that was sent and only came with a change is taken back', async () => {
  const values: { when: { start: number; turned?: { start: number } } } = { when: { start: 9 } };
  const { result } = renderHook(() => useFollowingForm({ values }));
  const form = result.current;
  form.register('when');
  act(() => form.setValue('when', { start: 10, turned: { start: 9 } }, { shouldDirty: true }));
  followSave(form).isCurrent.follow();
  const measure = form.reset;
  let measured = 0;
  vi.spyOn(form, 'reset').mockImplementation((...given) => {
    measured += 1;
    if (measured > 9) throw new Error('The form is measured for ever');
    measure(...given);
  });
  await act(async () => {
    form.setValue('when', { start: 9 }, { shouldDirty: true });
    await new Promise((done) => setTimeout(done));
  });
  expect(measured).toBe(1);
});

it('leaves what a field has put into the form as it began', () => {
  const values = { text: '', rows: ['salt'] };
  let begin = () => {};
  const { result } = renderHook(() => {
    // Those of fields run before those of their form.
    useEffect(() => begin(), []);
    const form = useFollowingForm({ values });
    begin = () => form.setValue('rows', []);
    return form;
  });
  expect(result.current.getValues()).toEqual({ text: '', rows: [] });
});

it('begins with what it is given, until the server has something new', () => {
  const begin = (name: string) =>
    useFollowingForm({ values: { name, text: '' }, defaultValues: { name: 'Trip to Rome', text: '' } });
  const { result, rerender } = renderHook(begin, { initialProps: 'Trip' });
  act(() => result.current.setValue('text', 'In May', { shouldDirty: true }));
  rerender('Trip');
  expect(result.current.getValues()).toEqual({ name: 'Trip to Rome', text: 'In May' });
  rerender('Journey');
  expect(result.current.getValues()).toEqual({ name: 'Journey', text: 'In May' });
});
