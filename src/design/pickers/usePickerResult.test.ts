import { renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { emitEvent } from '@/core/state/eventBus';
import { usePickerResult } from './usePickerResult';

it('gives a result only to the field that opened the picker last', () => {
  const taken: string[] = [];
  const field = (name: string) =>
    renderHook(() => usePickerResult('selectTopic', (result) => taken.push(`${name} ${result}`)));
  const folder = field('folder');
  const event = field('event');

  folder.result.current();
  // Cancelled, and then another form opens it.
  event.result.current();
  emitEvent('selectTopic', 'red');
  emitEvent('selectTopic', 'second tap');
  expect(taken).toEqual(['event red']);

  folder.result.current();
  folder.unmount();
  event.unmount();
  emitEvent('selectTopic', 'too late');
  field('task');
  expect(taken).toEqual(['event red']);
});
