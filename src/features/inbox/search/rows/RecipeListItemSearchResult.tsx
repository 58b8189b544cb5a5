import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { useConfirmNavigateFromRecipe } from '../searchResultActions';
import type { ResultOf } from '../useSearch';
import { getFolderMetadata, SearchResultItem } from './SearchResultItem';

export function RecipeListItemSearchResult({ result }: { result: ResultOf<'RecipeListItem'> }) {
  const { __typename, name, highlights, discussion } = result;
  const { confirmNavigate } = useConfirmNavigateFromRecipe(result);
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(__typename)}
      fields={{ name }}
      highlights={highlights}
      titleLines={1}
      showDetails
      folderMetadata={getFolderMetadata(discussion)}
      onPress={confirmNavigate}
    />
  );
}
