import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { FlatList } from 'react-native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { spacing } from '@/design/theme/tokens';
import { TarvoUpdateTile } from './TarvoUpdateTile';
import { useTarvoUpdates } from './useTarvoUpdates';

/** News about the app, the newest first. */
export function UpdatesCarousel() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = useSurfaceAwareGutters();
  const { tarvoUpdates, hasNextPage, cursor, fetchMore } = useTarvoUpdates();
  const tiles = tarvoUpdates.filter(({ titleImage }) => titleImage);
  if (tiles.length === 0) return null;
  const open = (id: string) => {
    navigation.navigate('TarvoUpdateDetails', { id });
    Analytics.track('tap_tarvo_update', { id });
  };
  return (
    <FlatList
      horizontal
      data={tiles}
      keyExtractor={({ id }) => `TarvoUpdate-${id}`}
      renderItem={({ item }) => <TarvoUpdateTile item={item} onPress={() => open(item.id)} />}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{
        paddingVertical: spacing.m,
        paddingHorizontal: spacing[gutter],
        columnGap: spacing.s,
      }}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      onEndReached={() => {
        if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
      }}
    />
  );
}
