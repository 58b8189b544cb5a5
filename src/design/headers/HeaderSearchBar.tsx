import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/primitives/Text';

/** Looks like an empty field and opens the search. */
export function HeaderSearchBar() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <Button
      variant="default"
      width="100%"
      borderRadius="searchBarRound"
      backgroundColor="whiteDarkest"
      paddingHorizontal="m"
      paddingVertical="xs"
      onPress={() => navigation.navigate('Search')}
    >
      <Text color="greyDarkest">Search</Text>
    </Button>
  );
}
