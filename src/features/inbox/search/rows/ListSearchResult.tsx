import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { openTool } from '../searchResultActions';
import type { ResultOf } from '../useSearch';
import { getFolderMetadata, SearchResultItem } from './SearchResultItem';
import { useListLabel } from './useListLabel';

type ListResult = ResultOf<
  'CheckList' | 'EventList' | 'MealPlan' | 'RecipeCollection' | 'ShoppingList' | 'TaskList'
>;

export function ListSearchResult({ result }: { result: ListResult }) {
  const { __typename, id, name, highlights, discussion } = result;
  const { count } = useListLabel(id);
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(__typename)}
      fields={{ name }}
      highlights={highlights}
      titleLines={1}
      folderMetadata={{ ...getFolderMetadata(discussion), extra: count > 0 ? [`${count} items`] : [] }}
      onPress={() => openTool(__typename, id, discussion?.externalChatId)}
    />
  );
}
