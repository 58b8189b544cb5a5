import { getSettingsValue, saveSettingsFields } from '@/core/state/settings';
import { getStackItemType } from '@/core/texts/formatting';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useEditStarredTool } from '@/features/tools/useEditStarredTool';
import { useStarredTools } from '../starred/useStarredTools';
import { RearrangeToolsList } from './RearrangeToolsList';

const LIST_KEY = 'StarredToolList';

/** Gives the bookmarked tools an order of their own. */
export function RearrangeStarred() {
  useScreenHeader(<RearrangeStarredHeader />);
  const { tools } = useStarredTools({ listType: 'favorites', sortBy: 'custom', showAll: true });
  const { handleEditStarredTool } = useEditStarredTool();
  const { takeBack } = useSavedOrder(LIST_KEY, tools, ({ id }) => id);

  const saveDrop = (_positions: unknown, key: string, toIndex: number) => {
    const tool = tools.find(({ id }) => id === key);
    if (!tool) return;
    handleEditStarredTool({
      id: tool.id,
      type: getStackItemType(tool),
      favorite: tool.favorite === true,
      sortOrder: toIndex,
    }).catch(takeBack);
    if (getSettingsValue('dashboard').favorites.sortBy !== 'custom')
      saveSettingsFields('dashboard', { favorites: { sortBy: 'custom' } });
  };

  return (
    <RearrangeToolsList
      listKey={LIST_KEY}
      toolPreviewTileVariant="condensed-with-emoji"
      data={tools}
      onDragEnd={saveDrop}
    />
  );
}

const RearrangeStarredHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={3}
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
    TitleComponent={<TitleText title="Sort bookmarked" />}
    RightAlignedComponent={<TextButton label="Done" useGoBack />}
  />
);
