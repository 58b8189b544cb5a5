import { act, renderHook } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import { emitEvent } from '@/core/state/eventBus';
import { reactiveDraggableFlatListActiveKey } from '@/core/state/reactiveVariables';
import { useDragOrder } from './useDragOrder';

type List = ReturnType<typeof useDragOrder<string>>;

function show(text: string) {
  const onDragEnd = vi.fn();
  const view = renderHook(
    ({ data }) =>
      useDragOrder<string>({ keys: data.split(''), keyExtractor: (key) => key, listKey: 'Test', onDragEnd }),
    { initialProps: { data: text } },
  );
  const run = (action: (list: List) => void) => act(() => action(view.result.current));
  return { ...view, run, onDragEnd, order: () => view.result.current.order.join('') };
}

describe('the order of a drag list', () => {
  it.each<[string, (list: List) => void, string, unknown[]]>([
    ['a move', (list) => list.hover(2), 'bcad', ['a', 2]],
    ['a drop at the old place', () => {}, 'abcd', ['a', 0]],
    ['a drop onto a tile', (list) => list.hover(0, 'c'), 'abcd', ['a', 2, 'c']],
  ])('tells %s once', (_, hover, order, told) => {
    const list = show('abcd');
    list.run(({ lift }) => lift('a'));
    expect(reactiveDraggableFlatListActiveKey()).toBe('a');
    list.run(hover);
    list.run(({ drop }) => drop());
    list.run(({ drop }) => drop());
    expect(list.order()).toBe(order);
    expect(list.onDragEnd.mock.calls.map(([, ...rest]) => rest)).toEqual([told]);
    expect(list.onDragEnd.mock.calls[0]?.[0]).toMatchObject({ [order[0]!]: 0, [order[3]!]: 3 });
    expect(reactiveDraggableFlatListActiveKey()).toBeUndefined();
  });

  it('keeps a held entry between its neighbours when a page arrives', () => {
    const list = show('abc');
    list.run(({ lift }) => lift('a'));
    list.run(({ hover }) => hover(1));
    list.rerender({ data: 'xabcde' });
    list.run(({ drop }) => drop());
    expect(list.order()).toBe('xbacde');
  });

  it('forgets a held entry that somebody else deletes', () => {
    const list = show('abc');
    list.run(({ lift }) => lift('a'));
    list.rerender({ data: 'bc' });
    list.run(({ drop }) => drop());
    expect(list.onDragEnd).not.toHaveBeenCalled();
    expect(reactiveDraggableFlatListActiveKey()).toBeUndefined();
  });

  it('takes a new order only from a reset that names it', () => {
    const list = show('abc');
    list.rerender({ data: 'cba' });
    act(() =>
      emitEvent('forceUpdateDraggableFlatListPositions', { data: ['b', 'a', 'c'], listKey: 'Other' }),
    );
    expect(list.order()).toBe('abc');
    act(() => emitEvent('forceUpdateDraggableFlatListPositions', { data: ['c', 'b', 'a'], listKey: 'Test' }));
    expect(list.order()).toBe('cba');
  });
});
