import { beforeEach, expect, it } from 'vitest';
import { SUPPORT_EMAIL } from '@/core/config/constants';
import { closeDialog, currentDialog } from '@/core/state/dialogs';
import { reactiveIsMaintenanceMode } from '@/core/state/reactiveVariables';
import {
  CreateDailyPlanItemDocument,
  CreateUserFamilyDutyDocument,
  CurrentUserDocument,
  EditDailyPlanItemDocument,
  EditDiscussionDocument,
  EditListDocument,
  EditUserFamilyDutyDocument,
  ListTypeEnum,
  Recurring,
} from '@/graphql/operations.generated';
import { signInAs, startTestBackend } from '@/testing/testBackend';
import type { Fault } from '../../../backend/server.ts';
import { createClient } from './client';

beforeEach(() => {
  reactiveIsMaintenanceMode(false);
  for (let left = currentDialog(); left; left = currentDialog()) closeDialog(left.id);
});

async function askWith(fault: Fault, isChange = false) {
  const backend = await startTestBackend({ fault: ({ path }) => (path === '/graphql' ? fault : undefined) });
  signInAs(backend, 'Nora');
  const { query, mutate } = createClient();
  const variables = { input: { discussionId: 'home' } };
  const asked = isChange
    ? mutate({ mutation: EditDiscussionDocument, variables })
    : query({ query: CurrentUserDocument });
  await expect(asked).rejects.toThrow();
}

it.each([
  ['Validation failed: Code does not match', 'Code does not match'],
  ['CODE DOES NOT MATCH', 'CODE DOES NOT MATCH'],
  ['Name is too long', undefined],
])('"%s" shows %s', async (error, shown) => {
  await askWith({ error });
  const hint = `\n\n If problem persists, please reach out to ${SUPPORT_EMAIL}`;
  expect(currentDialog()?.message).toBe(shown && shown + hint);
});

it.each([
  ['a change', true],
  ['what closes while somebody reads it, which its screen tells', false],
])('warns of a closed folder after %s: %s', async (_, isChange) => {
  await askWith({ error: 'You do not have access to this discussion.' }, isChange);
  expect(currentDialog()?.title).toBe(isChange ? 'Warning' : undefined);
});

it.each([
  [503, true],
  [500, false],
])('status %i: maintenance %s', async (status, down) => {
  await askWith({ status });
  expect(reactiveIsMaintenanceMode()).toBe(down);
});

it('keeps what two people add to a list at the same moment, and takes out what one of them did', async () => {
  const backend = await startTestBackend();
  signInAs(backend, 'Nora');
  const plans = () => backend.store.table('lists').where('kind', 'MealPlan');
  const plan = plans().find(({ preference }) => preference?.allergies.length);
  const before = { allergies: plan?.preference?.allergies };
  for (const allergies of [['Walnuts', 'Soy'], ['Gluten']])
    await createClient().mutate({
      mutation: EditListDocument,
      variables: {
        input: {
          listId: plan?.id ?? '',
          input: { type: ListTypeEnum.MealPlan },
          preferenceInput: { allergies },
        },
      },
      context: { before },
    });
  expect(before.allergies).toEqual(['Walnuts']);
  expect(plans().find(({ id }) => id === plan?.id)?.preference?.allergies).toEqual(['Soy', 'Gluten']);
});

it.each([
  [
    'a time',
    { startDate: null, occurringOn: '2027-05-13T15:00:00.000Z', endingOn: '2027-05-13T16:00:00.000Z' },
    { startDate: null, occurringOn: '2027-05-11T16:00:00.000Z', endingOn: '2027-05-11T17:00:00.000Z' },
    { endingOn: '2027-05-13T18:00:00.000Z' },
    { occurringOn: '2027-05-11T16:00:00.000Z', endingOn: '2027-05-11T19:00:00.000Z' },
  ],
  [
    'whole days',
    { startDate: '2027-05-13', endDate: '2027-05-14' },
    { startDate: '2027-05-20', endDate: '2027-05-21' },
    { endDate: '2027-05-16' },
    { startDate: '2027-05-20', endDate: '2027-05-23' },
  ],
])(
  'an event with %s that one person moves and another prolongs does both',
  async (_, before, moved, later, both) => {
    const backend = await startTestBackend();
    signInAs(backend, 'Nora');
    const { mutate } = createClient();
    const create = { dailyPlanItemInput: { name: 'Visit', ...before } };
    await mutate({ mutation: CreateDailyPlanItemDocument, variables: { input: create } });
    const visit = () => backend.store.table('events').where('name', 'Visit')[0];
    for (const dailyPlanItemInput of [moved, later])
      await mutate({
        mutation: EditDailyPlanItemDocument,
        variables: { input: { dailyPlanItemId: visit()?.id ?? '', dailyPlanItemInput } },
        context: { input: { ...before, ...dailyPlanItemInput } },
      });
    expect(visit()).toMatchObject(both);
  },
);

it('a series that one person moves and another prolongs does both', async () => {
  const backend = await startTestBackend();
  signInAs(backend, 'Nora');
  const { mutate } = createClient();
  const before = {
    originalOccurringOn: '2027-05-13T15:00:00.000Z',
    originalEndingOn: '2027-05-13T16:00:00.000Z',
  };
  const create = { name: 'Practice', recurring: Recurring.rrule, rrule: 'FREQ=WEEKLY', ...before };
  await mutate({
    mutation: CreateUserFamilyDutyDocument,
    variables: { input: { userFamilyDutyInput: create } },
  });
  const practice = () => backend.store.table('eventSeries').where('name', 'Practice')[0];
  for (const userFamilyDutyInput of [
    { originalOccurringOn: '2027-05-13T18:00:00.000Z', originalEndingOn: '2027-05-13T19:00:00.000Z' },
    { originalEndingOn: '2027-05-13T16:30:00.000Z' },
  ])
    await mutate({
      mutation: EditUserFamilyDutyDocument,
      variables: { input: { userFamilyDutyId: practice()?.id ?? '', userFamilyDutyInput } },
      context: { input: { ...before, ...userFamilyDutyInput } },
    });
  expect(practice()).toMatchObject({
    originalOccurringOn: '2027-05-13T18:00:00.000Z',
    originalEndingOn: '2027-05-13T19:30:00.000Z',
  });
});
