import { screen } from '@testing-library/react';
import { Button } from 'react-native';
import { expect, it } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { useAddLater } from './useAddLater';

function Buttons() {
  const { addLater, adding } = useAddLater();
  return (
    <>
      <Button title="Event" onPress={() => addLater('events', {})} />
      <Button title="Meal" onPress={() => addLater('mealplan', {})} />
      {adding}
    </>
  );
}

it('adds what was pressed last while the lists are on their way', async () => {
  const { user } = await renderScreen(Buttons, { opens: ['RecipeSearch', 'ChooseDefaultList'] });
  const network = globalThis.fetch;
  const line = Promise.withResolvers<void>();
  globalThis.fetch = (...request) => line.promise.then(() => network(...request));
  await user.click(screen.getByText('Event'));
  await user.click(screen.getByText('Meal'));
  line.resolve();
  await screen.findByText('RecipeSearch');
  expect(screen.queryByText('ChooseDefaultList')).toBeNull();
});
