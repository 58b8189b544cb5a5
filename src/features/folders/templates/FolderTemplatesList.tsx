import { useState } from 'react';
import { FOLDER_TILE_RATIO } from '@/core/config/constants';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { ListTitle } from '@/design/text/ListTitle';
import { usePlanFeedQuery } from '@/graphql/operations.generated';
import { FamilyName } from '@/media/familyName/FamilyName';
import type { FolderGridProps } from '../foldersTab/folderGridProps';
import { FolderItem } from '../folderTile/FolderItem';
import { useOnPressFolderTemplate } from './useOnPressFolderTemplate';

interface FolderTemplatesListProps extends FolderGridProps {
  showFamilyName?: boolean;
}

/** Ready-made folders, each with a button that adds it. One is added at a time. */
export function FolderTemplatesList({
  containerSize,
  numColumnsOverride,
  showFamilyName = false,
}: FolderTemplatesListProps) {
  const [installingId, setInstallingId] = useState<string>();
  const { data } = usePlanFeedQuery({
    variables: { query: 'onboarding:true' },
  });
  const { onPress } = useOnPressFolderTemplate();
  const grid = useMultiColumnTileListProps(FOLDER_TILE_RATIO, containerSize, false, numColumnsOverride);
  const setStatusOf = (id: string) => (status: string) =>
    setInstallingId(status === 'installing' ? id : undefined);

  return (
    <Box flex={1} backgroundColor="white">
      <MasonryTileList
        {...grid}
        data={data?.planFeed?.nodes ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item }, tileWidth = grid.itemWidth) => (
          <FolderItem
            variant="template"
            item={item}
            tileWidth={tileWidth}
            actionDisabled={installingId !== undefined}
            onPressAction={onPress(item.id, setStatusOf(item.id))}
          />
        )}
        ListEmptyComponent={<ActivityIndicator size="large" />}
        ListHeaderComponent={
          showFamilyName ? (
            <SurfaceAwareContainer marginBottom="xs">
              <FamilyName subtitle="Templates" />
            </SurfaceAwareContainer>
          ) : (
            <ListTitle title="Templates" />
          )
        }
      />
    </Box>
  );
}
