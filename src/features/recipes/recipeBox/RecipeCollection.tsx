import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { DEFAULT_TOOL_TITLE, RECIPE_COLLECTION_PAGINATION_SIZE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import type { NativePromptHandle } from '@/design/modals/NativePrompt';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useAddRecipeOptions } from '@/features/folders/defaultLists/useAddRecipeOptions';
import { useConfirmDeleteList } from '@/features/lists/listActions/useConfirmDeleteList';
import { useToolOptions } from '@/features/lists/listActions/useToolOptions';
import { RenameToolPrompt } from '@/features/tools/RenameToolPrompt';
import { useFollowTool } from '@/features/tools/useFollowTool';
import { useList } from '@/features/tools/useList';
import { CategoryGroups } from './CategoryGroups';

const listType = 'RecipeCollection';

/** A recipe box. */
export function RecipeCollection() {
  const { navigate } = useNavigation();
  const { params } = useRoute<RouteProp<Routes, 'RecipeCollection'>>();
  const { listId, externalChatId = '' } = params;
  const box = useList({ listId, query: '', paginationSize: RECIPE_COLLECTION_PAGINATION_SIZE });
  const { data, error } = box;
  useCloseWhenGone(error);
  useFollowTool(data);
  const [Options, showOptions] = useOptionsMenu();
  const renamePrompt = useRef<NativePromptHandle>(null);
  const rename = () => renamePrompt.current?.show();
  const [confirmDelete] = useConfirmDeleteList({ listId, listType });
  const { bookmark, move, destroy } = useToolOptions({
    listId,
    listType,
    externalChatId,
    favorite: data?.favorite ?? false,
  });
  useScreenHeader(
    <ToolHeader
      name={data && (data.name || DEFAULT_TOOL_TITLE)}
      toolType={listType}
      onPressTitle={rename}
      onPressOptions={data && showOptions}
    />,
  );

  if (!data) return <ActivityIndicator size="large" backgroundColor="white" />;
  return (
    <Box flex={1} backgroundColor="white">
      <CategoryGroups box={box} />
      <NewRecipeButton listId={listId} externalChatId={externalChatId} />
      <Options
        options={[
          bookmark,
          {
            icon: 'LayerGroup',
            title: 'Edit Categories',
            onPress: () => navigate('EditRecipeCategories', { listId, externalChatId }),
          },
          ...move,
          { icon: 'Pencil', title: 'Rename this recipe box', onPress: rename },
          destroy(confirmDelete),
        ]}
      />
      <RenameToolPrompt
        ref={renamePrompt}
        title="Rename Recipe Box"
        listId={listId}
        listType={listType}
        name={data.name}
      />
    </Box>
  );
}

function NewRecipeButton(box: { listId: string; externalChatId: string }) {
  const { showAddRecipeOptions } = useAddRecipeOptions();
  const { bottom } = usePlatformInsets();
  return (
    <ScreenFooter style={{ paddingBottom: bottom }}>
      <SurfaceAwareContainer paddingVertical="s">
        <ActionButton variant="primaryAction" label="New recipe" onPress={() => showAddRecipeOptions(box)} />
      </SurfaceAwareContainer>
    </ScreenFooter>
  );
}
