import { expect, it } from 'vitest';
import { cache } from './cache';
import { forgetFolder } from './forgetClosed';

it('leaves nothing of a folder, whichever way it was read', async () => {
  const to = (__ref: string) => ({ __ref });
  await cache.reset();
  cache.restore({
    'Discussion:school': { __typename: 'Discussion', id: 'school' },
    'Discussion:home': { __typename: 'Discussion', id: 'home' },
    'DiscussionMetaInfo:school': { __typename: 'DiscussionMetaInfo', id: 'school' },
    'CheckList:supplies': { __typename: 'CheckList', id: 'supplies', discussion: to('Discussion:school') },
    'Tasks:paper': { __typename: 'Tasks', id: 'paper', listId: 'supplies' },
    'RecipeListItem:pie': {
      __typename: 'RecipeListItem',
      id: 'pie',
      discussion: to('DiscussionMetaInfo:school'),
    },
    ROOT_QUERY: {
      __typename: 'Query',
      'discussion({"id":"home"})': to('Discussion:home'),
      'list({"listId":"supplies"})': to('CheckList:supplies'),
      'task({"id":"paper"})': to('Tasks:paper'),
      'listItem({"id":"pie"})': to('RecipeListItem:pie'),
      'dailyPlanItems:{"date":"2027-05-12"}': [
        { __typename: 'DailyPlanItem', id: 'fair', createdFrom: to('Discussion:school') },
        { __typename: 'DailyPlanItem', id: 'dinner', createdFrom: to('Discussion:home') },
      ],
    },
  });
  forgetFolder(cache, 'school');
  const { ROOT_QUERY, ...left } = cache.extract();
  expect(Object.keys(left).filter((key) => key !== '__META')).toEqual(['Discussion:home']);
  expect(ROOT_QUERY).toMatchObject({ 'dailyPlanItems:{"date":"2027-05-12"}': [{ id: 'dinner' }] });
});
