import { expect, test } from 'vitest';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { navigationRef } from '@/core/navigation/navigationRef';
import { renderScreen } from '@/testing/renderScreen';
import { startTestBackend } from '@/testing/testBackend';
import { DiscussionNavigator } from './DiscussionNavigator';

const OFFERED = [
  ...['TodoList', 'CheckList', 'ShoppingList', 'EventsList', 'Note', 'MealPlan', 'RecipeCollection'],
  ...['ExpenseTracker', 'WeatherLocationPicker', 'GenerateAIPrompt'],
];

test('What is offered outside a folder is what its stack can open', async () => {
  const backend = await startTestBackend();
  const [folder] = backend.store.table('folders').all();
  const params = { screen: 'AddTools', params: { externalChatId: folder?.externalChatId } };
  const { findByRole } = await renderScreen(DiscussionNavigator, { backend, params });
  await findByRole('heading', { name: 'New tool' });
  const { routeNames = [] } = navigationRef.getRootState()?.routes[0]?.state ?? {};
  expect(OFFERED.filter(canOpenInFolder)).toEqual(OFFERED.filter((name) => routeNames.includes(name)));
});
