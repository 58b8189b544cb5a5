import type { NavigationState } from '@react-navigation/native';
import { expect, it } from 'vitest';
import { linking } from './linking';

const read = (path: string) => linking.getStateFromPath?.(path, undefined);
const write = (state: unknown) => linking.getPathFromState?.(state as NavigationState, undefined);

const folder = { externalChatId: 'x-1', listId: '7' };
const above = (name: string, params: object, screen?: string, tab = 'Folders') => ({
  routes: [
    tab ? { name: 'Dashboard', state: { routes: [{ name: tab }] } } : { name: 'Dashboard' },
    screen
      ? { name, params: { screen, params }, state: { routes: [{ name: screen, params }] } }
      : { name, params },
  ],
});
const tab = (screen: string, params: object) => ({
  routes: [{ name: 'Dashboard', params: { screen, params }, state: { routes: [{ name: screen, params }] } }],
});

it.each([
  ['/folder?externalChatId=x-1&listId=7', above('Discussion', folder, 'Folder')],
  ['/discussion/to-dos?externalChatId=x-1&listId=7&trackingKey=a', above('Discussion', folder, 'Folder')],
  ['/discussion/meal-plan?externalChatId=x-1&listId=7', above('Discussion', folder, 'MealPlan')],
  ['/notes?id=3&externalChatId=x-1', above('Discussion', { id: '3', externalChatId: 'x-1' }, 'Note')],
  [
    '/discussion?externalChatId=x-1',
    above('Discussion', { externalChatId: 'x-1' }, 'ChatNavigator', 'MessagesStack'),
  ],
  [
    '/tarvoUpdates?tarvo_update_id=9',
    above('TarvoUpdateDetails', { tarvo_update_id: '9' }, undefined, 'MessagesStack'),
  ],
  ['/family', above('SettingsStack', {}, 'Family', '')],
  ['today?date=2024-05-03&view=day', tab('Calendar', { date: '2024-05-03', view: 'day' })],
  ['today?date=2027-02-31&view=day', tab('Calendar', { view: 'day' })],
  ['today?date=0099-01-01', tab('Calendar', {})],
  ['today?date=2024-99-03&view=__proto__&screen=Todos', tab('Calendar', {})],
  ['/todos/mine', tab('Todos', { option: 'mine' })],
  ['/inbox', tab('MessagesStack', {})],
  ['/browser', { routes: [{ name: 'Dashboard', params: {} }] }],
  ['/todos', undefined],
  ['/constructor', undefined],
  ['/', undefined],
])('%s leads to its screen', (path, state) => {
  expect(JSON.parse(JSON.stringify(read(path) ?? null))).toEqual(state ?? null);
});

it.each([
  [read('/discussion/events?externalChatId=x-1&listId=7'), '/folder?externalChatId=x-1&listId=7'],
  [above('Discussion', folder, 'ShoppingList'), '/folder?externalChatId=x-1&listId=7'],
  [
    {
      routes: [
        ...above('Discussion', folder, 'Folder').routes,
        { name: 'EventForm', params: { values: {} } },
      ],
    },
    '/folder?externalChatId=x-1&listId=7',
  ],
  [
    {
      routes: [
        { name: 'Dashboard' },
        {
          name: 'EventDiscussion',
          params: { eventId: '5', externalChatId: 'x-1' },
          state: { routes: [{ name: 'Chat' }] },
        },
      ],
    },
    '/discussion/event?eventId=5&externalChatId=x-1',
  ],
  [tab('Calendar', { date: 'today', view: {} }), '/today?date=today'],
  [
    {
      routes: [
        {
          name: 'Dashboard',
          params: { screen: 'Calendar', params: { date: 'today', view: 'day' } },
          state: { routes: [{ name: 'Calendar', params: {} }] },
        },
      ],
    },
    '/today',
  ],
  [tab('MessagesStack', {}), '/inbox'],
  [{ routes: [{ name: 'Dashboard' }] }, '/'],
])('the address of screen %# brings it back', (state, path) => {
  expect(write(state)).toBe(path);
});
