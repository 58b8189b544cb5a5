import { beforeEach, expect, test } from 'vitest';
import { type Household, household } from '../../household.ts';

let home: Household;
let discussionId: string;
let tools: Record<string, { id: string; stack: string }>;

const ask: Household['ask'] = (...request) => home.ask(...request);

interface StackAnswer {
  id: string;
  manuallyCreated: boolean;
  items: { id: string; name: string }[];
}

/** Each tile of the folder as the names in it; a subfolder in brackets. */
function tiles(): string[] {
  const { nodes } = ask('bob', 'Stacks', { discussionId, query: 'start_date:2026-03-05' }).stacks;
  return nodes.map(({ manuallyCreated, items }: StackAnswer) => {
    const names = items.map(({ name }) => name).join(' ');
    return manuallyCreated ? `(${names})` : names;
  });
}

const drop = (tool: string, stackId: string | undefined, stackItemSortOrder = 0) =>
  ask('bob', 'EditStackItem', {
    input: {
      discussionId,
      stackItemInput: {
        itemId: tools[tool]?.id,
        itemType: 'List',
        stackId,
        stackSortOrder: 0,
        stackItemSortOrder,
      },
    },
  });

beforeEach(() => {
  home = household('2026-03-05T15:00:00Z');
  const input = { name: '🏡 Home', userIds: ['bob'] };
  discussionId = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion.id;
  for (const name of ['A', 'B', 'C'])
    ask('ann', 'CreateList', { input: { discussionId, input: { type: 'CheckList', name } } });
  const { nodes } = ask('ann', 'Stacks', { discussionId }).stacks;
  tools = Object.fromEntries(
    nodes.map(({ id, items: [tool] }: StackAnswer) => [tool?.name, { id: tool?.id, stack: id }]),
  );
});

test('Tools are dropped together into a subfolder, ordered there, and moved out again', () => {
  drop('A', tools.C?.stack);
  expect(tiles()).toEqual(['B', '(A C)']);
  drop('B', tools.C?.stack);
  drop('B', tools.C?.stack, 2);
  expect(tiles()).toEqual(['(A C B)']);
  const stackItemMoves = ['A', 'B'].map((name) => ({ itemId: tools[name]?.id, itemType: 'List' }));
  ask('ann', 'BulkMoveStackItems', { input: { discussionId, stackItemMoves } });
  expect(tiles()).toEqual(['(C)', 'A', 'B']);
  ask('ann', 'DestroyStack', { input: { stackId: tools.C?.stack } });
  expect(tiles()).toEqual(['A', 'B']);
  expect(() => ask('ann', 'List', { listId: tools.C?.id })).toThrow("isn't there");
});

test('A tile moves to a place and shifts the others', () => {
  ask('ann', 'EditStack', { input: { stackId: tools.C?.stack, input: { name: '', sortOrder: 0 } } });
  expect(tiles()).toEqual(['C', 'A', 'B']);
});

test('Stars and their order belong to one person', () => {
  const star = (name: string, input: object) =>
    ask('ann', 'EditPinnedTool', { input: { toolId: tools[name]?.id, toolType: 'CheckList', input } });
  const starred = (person: string) =>
    ask(person, 'PinnedTools', { query: 'favorites:true sort:custom' }).tools.nodes.map(
      ({ name }: { name: string }) => name,
    );
  for (const name of ['A', 'B', 'C']) star(name, { favorite: true });
  expect(starred('ann')).toEqual(['C', 'B', 'A']);
  star('A', { favorite: true, sortOrder: 0 });
  star('B', { favorite: false });
  expect(starred('ann')).toEqual(['A', 'C']);
  expect(starred('bob')).toEqual([]);
});
