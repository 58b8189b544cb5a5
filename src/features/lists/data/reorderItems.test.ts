import { describe, expect, it } from 'vitest';
import type { SectionDataFragment } from '@/graphql/operations.generated';
import { readItemDrop, readSectionDrop } from './dropRules';
import { groupListItemsByDueDate, groupListItemsBySection } from './grouping';
import { moveToSection } from './reorderItems';

const section = (id: string, pendingCount = 0, completedCount = 0): SectionDataFragment => ({
  id,
  name: id,
  position: 0,
  pendingCount,
  completedCount,
  listItemsCount: null,
});
// "milk@dairy" lies in the section "dairy".
const items = (text: string) =>
  text.split(' ').map((word) => {
    const [id = '', sectionId = null] = word.split('@');
    return { id, key: id, sectionId, status: 'pending' as const };
  });
const keys = (entries: readonly { key: string }[]) =>
  entries.map(({ key }) => key.replace('section-title-', '#')).join(' ');
const orderOf = (text: string) =>
  Object.fromEntries(text.split(' ').map((key, index) => [key.replace('#', 'section-title-'), index]));

const sections = [section('dairy', 1), section('fruit', 0, 1), section('bread')];
const list = items('eggs@dairy soap apple@fruit glue@gone');

describe('the entries of a list', () => {
  it.each([
    ['all headers', false, false, 'soap glue #dairy eggs #fruit apple #bread'],
    ['without empty sections', false, true, 'soap glue #dairy eggs'],
    ['with checked items', true, true, 'soap glue #dairy eggs #fruit apple'],
  ])('by section: %s', (_, showChecked, omitEmpty, result) => {
    expect(keys(groupListItemsBySection(list, sections, showChecked, omitEmpty))).toBe(result);
  });

  it('by due date: what has none comes last, under a header that is always there', () => {
    const dated = { ...list[0]!, startDate: '2027-01-04' };
    expect(keys(groupListItemsByDueDate([list[1]!, dated], 7))).toBe('eggs #unscheduled soap');
    expect(keys(groupListItemsByDueDate([], 0))).toBe('#unscheduled');
  });
});

describe('a dropped item', () => {
  const entries = groupListItemsBySection(list, sections);
  it.each([
    ['above all headers', 'soap', 'eggs soap glue #dairy #fruit apple #bread', null, 1, 'eggs'],
    ['first in a section', 'soap', 'glue #dairy eggs #fruit soap apple #bread', 'fruit', 0, 'eggs'],
    ['last in a section', 'soap', 'glue #dairy eggs #fruit apple soap #bread', 'fruit', 1, 'apple'],
    ['into an empty section', 'soap', 'glue #dairy eggs #fruit apple #bread soap', 'bread', 0, 'apple'],
    ['on top', 'soap', 'soap glue #dairy eggs #fruit apple #bread', null, 0, undefined],
  ])('%s', (_, key, order, sectionId, indexInSection, above) => {
    const drop = readItemDrop(entries, orderOf(order), key);
    expect(drop).toMatchObject({ sectionId, indexInSection });
    expect(drop.itemAbove?.key).toBe(above);
  });

  it('takes its count along, in a to-do list only between two sections', () => {
    const counts = (target: string | null, id: string, isTodoList: boolean) =>
      moveToSection(list, sections, id, target, isTodoList)?.sections.map(({ pendingCount }) => pendingCount);
    expect(counts('fruit', 'eggs', true)).toEqual([0, 1, 0]);
    expect(counts('fruit', 'soap', true)).toEqual([1, 0, 0]);
    expect(counts('fruit', 'soap', false)).toEqual([1, 1, 0]);
    expect(counts(null, 'eggs', false)).toEqual([0, 0, 0]);
    expect(counts('dairy', 'eggs', false)).toBeUndefined();
    expect(counts(null, 'glue', false)).toBeUndefined();
  });

  it('takes all occurrences of its schedule along', () => {
    const twice = [...list, { ...list[0]!, key: 'eggs again' }];
    const moved = moveToSection(twice, sections, 'eggs', 'bread')?.items;
    expect(moved?.filter(({ sectionId }) => sectionId === 'bread')).toHaveLength(2);
  });
});

it('keeps sections that the screen hides in their place when another is moved', () => {
  const shown = groupListItemsBySection(list, sections, true, true);
  const dropped = readSectionDrop(shown, orderOf('soap glue #fruit apple #dairy eggs'), [
    section('hidden'),
    ...sections,
  ]);
  expect(dropped.map(({ id, position }) => `${position} ${id}`)).toEqual([
    '0 hidden',
    '1 fruit',
    '2 bread',
    '3 dairy',
  ]);
});
