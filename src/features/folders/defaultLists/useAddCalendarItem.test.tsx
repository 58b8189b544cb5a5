import { act, screen, waitFor } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { expect, it } from 'vitest';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { navigationRef, openRoute } from '@/core/navigation/navigationRef';
import { getSettingsValue } from '@/core/state/settings';
import { renderScreen } from '@/testing/renderScreen';
import { ChooseDefaultList } from './ChooseDefaultList';
import { saveDefaultListSettings } from './defaultListSettings';
import { useAddCalendarItem } from './useAddCalendarItem';

function Buttons() {
  const { addEvent, addMeal } = useAddCalendarItem();
  const { currentUser } = useCurrentUser();
  if (!currentUser) return null;
  return (
    <>
      <Pressable role="button" onPress={() => addEvent()}>
        <Text>Event</Text>
      </Pressable>
      <Pressable role="button" onPress={() => addMeal()}>
        <Text>Meal</Text>
      </Pressable>
    </>
  );
}

const opens = ['EventForm', 'RecipeSearch', 'ChooseDefaultList'] as const;

it('asks when there are several lists, and takes the only one of its kind', async () => {
  const { user, unmount } = await renderScreen(Buttons, { opens });
  await user.click(await screen.findByText('Event'));
  await screen.findByText('ChooseDefaultList');
  unmount();

  const meal = await renderScreen(Buttons, { opens });
  await meal.user.click(await screen.findByText('Meal'));
  await screen.findByText('RecipeSearch');
  expect(getSettingsValue('defaultLists').mealplan?.listId).toBeTruthy();
});

it('opens what was pressed last on a slow line, and nothing once the person has gone on', async () => {
  const { user } = await renderScreen(Buttons, { opens });
  await screen.findByText('Event');
  const network = globalThis.fetch;
  const line = Promise.withResolvers<void>();
  globalThis.fetch = (...request) => line.promise.then(() => network(...request));
  await user.click(screen.getByText('Event'));
  await user.click(screen.getByText('Meal'));
  line.resolve();
  await screen.findByText('RecipeSearch');
  expect(screen.queryByText('ChooseDefaultList')).toBeNull();

  act(() => navigationRef.goBack());
  const answers: Promise<unknown>[] = [];
  globalThis.fetch = (...request) => {
    const answer = network(...request);
    answers.push(answer);
    return answer;
  };
  await user.click(await screen.findByText('Event'));
  act(() => openRoute('EventForm'));
  await act(() => Promise.all(answers));
  globalThis.fetch = network;
  expect(navigationRef.getCurrentRoute()?.name).toBe('EventForm');
});

it('makes no first list when the lists cannot be read', async () => {
  const { user, backend } = await renderScreen(Buttons, { opens });
  const count = () => backend.store.table('lists').all().length;
  const before = count();
  await screen.findByText('Event');
  const network = globalThis.fetch;
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  await user.click(screen.getByText('Event'));
  await screen.findByText("Your lists can't be reached");
  globalThis.fetch = network;
  expect(count()).toBe(before);
});

it('opens the form for the remembered list when no list can be read', async () => {
  const { user } = await renderScreen(Buttons, { opens });
  await screen.findByText('Event');
  saveDefaultListSettings('events', { listId: 'ours', externalChatId: 'home' });
  const network = globalThis.fetch;
  globalThis.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
  await user.click(screen.getByText('Event'));
  await screen.findByText('EventForm');
  globalThis.fetch = network;
});

it('remembers the list that is chosen', async () => {
  const { user } = await renderScreen(ChooseDefaultList, {
    params: { type: 'events', setDefaultOnly: true },
  });
  await user.click(await screen.findByText('Family calendar'));
  await waitFor(() => expect(getSettingsValue('defaultLists').events?.listId).toBeTruthy());
});
