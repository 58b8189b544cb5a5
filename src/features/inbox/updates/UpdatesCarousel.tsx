import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { FlatList } from '@/design/scrolling/FlatList';
import { spacing } from '@/design/theme/tokens';
import { UPDATE_TILE_SIZE } from '../sizes';
import { TarvoUpdateTile } from './TarvoUpdateTile';
import { useTarvoUpdates } from './useTarvoUpdates';

const HEIGHT = UPDATE_TILE_SIZE + spacing.xxs + 2 * spacing.m;

/** News about the app, the newest first. */
export function UpdatesCarousel() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const gutter = useSurfaceAwareGutters();
  const { tarvoUpdates, data, loading, hasNextPage, cursor, fetchMore } = useTarvoUpdates();
  const tiles = tarvoUpdates.filter(({ titleImage }) => titleImage);
  // What follows stays in its place when they arrive.
  if (!data && loading) return <Box height={HEIGHT} />;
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
