import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { Fragment, type ReactElement, useEffect, useEffectEvent } from 'react';
import { RefreshControl } from 'react-native';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { TextButton } from '@/design/buttons/TextButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import type { useDiscussionList } from '@/features/folders/data/useDiscussionList';

type Folders = ReturnType<typeof useDiscussionList>;
export type ListedFolder = NonNullable<Folders['discussions']>[number];

interface FolderListProps {
  folders: Folders;
  /** In the order in which they are shown. */
  rows: readonly ListedFolder[];
  renderRow: (folder: ListedFolder) => ReactElement;
  /** Off on a page that scrolls as a whole: all folders then stand there at once. */
  scrollEnabled?: boolean | undefined;
  ListHeaderComponent?: ReactElement | undefined;
  paddingBottom?: number;
}

const column = { useTabletMaxWidth: true, alignSelf: 'center', paddingHorizontal: 'none' } as const;

/** The user's folders with something to press at each. */
export function FolderList({
  folders,
  rows,
  renderRow,
  scrollEnabled = true,
  ListHeaderComponent,
  paddingBottom,
}: FolderListProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { discussions, loading, hasNextPage, cursor, fetchMore, refreshing, onRefresh } = folders;
  const loadMore = () => {
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };
  // Whoever chooses all folders means those that are out of sight, too.
  const loadRest = useEffectEvent(loadMore);
  useEffect(() => {
    if (cursor) loadRest();
  }, [cursor]);

  const isEmpty = discussions?.length === 0 && !loading;
  const placeholder = isEmpty ? (
    <Box alignItems="flex-start" padding="m" rowGap="s">
      <Text>You need a folder first: press “+”, then “Folder”.</Text>
      <TextButton
        label="New folder"
        onPress={() => navigation.navigate('FolderForm', { screen: 'AddFolder', params: { isNeeded: true } })}
      />
    </Box>
  ) : (
    !discussions && loading && <ActivityIndicator marginVertical="m" />
  );
  if (!scrollEnabled)
    return (
      <SurfaceAwareContainer {...column}>
        {ListHeaderComponent}
        {placeholder}
        {rows.map((folder) => (
          <Fragment key={folder.id}>{renderRow(folder)}</Fragment>
        ))}
      </SurfaceAwareContainer>
    );
  return (
    <FlatList
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <SurfaceAwareContainer {...column}>{renderRow(item)}</SurfaceAwareContainer>}
      ListHeaderComponent={<SurfaceAwareContainer {...column}>{ListHeaderComponent}</SurfaceAwareContainer>}
      ListEmptyComponent={<SurfaceAwareContainer {...column}>{placeholder}</SurfaceAwareContainer>}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      onEndReached={loadMore}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
    />
  );
}
