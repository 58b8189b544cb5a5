import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { openFolder, openListItem, openTool } from '../searchResultActions';
import type { ResultOf, SearchResult } from '../useSearch';
import { EventItemSearchResult } from './EventItemSearchResult';
import { ListSearchResult } from './ListSearchResult';
import { RecipeListItemSearchResult } from './RecipeListItemSearchResult';
import { getFolderMetadata, SearchResultItem } from './SearchResultItem';
import { TasksSearchResult } from './TasksSearchResult';

/** The row of one result, by its kind. */
export function SearchResultItemWrapper({ result }: { result: SearchResult }) {
  switch (result.__typename) {
    case 'Discussion':
      return <FolderSearchResult result={result} />;
    case 'ListItem':
      return <ListItemSearchResult result={result} />;
    case 'Note':
    case 'ExpenseList':
      return <ToolSearchResult result={result} />;
    case 'RecipeListItem':
      return <RecipeListItemSearchResult result={result} />;
    case 'DailyPlanItem':
    case 'UserFamilyDuty':
      return <EventItemSearchResult result={result} />;
    case 'Tasks':
    case 'TaskSchedule':
      return <TasksSearchResult result={result} />;
    case 'CheckList':
    case 'EventList':
    case 'MealPlan':
    case 'RecipeCollection':
    case 'ShoppingList':
    case 'TaskList':
      return <ListSearchResult result={result} />;
    default:
      return null;
  }
}

function FolderSearchResult({ result }: { result: ResultOf<'Discussion'> }) {
  const { __typename, discussionName, highlights, background, users, externalChatId } = result;
  return (
    <SearchResultItem
      __typename={__typename}
      iconName="FolderOutline"
      fields={{ name: discussionName }}
      highlights={highlights}
      titleLines={1}
      showDetails
      folderMetadata={{ name: (users?.length ?? 0) > 1 ? 'Shared' : 'Private', background }}
      onPress={() => openFolder(externalChatId)}
    />
  );
}

function ListItemSearchResult({ result }: { result: ResultOf<'ListItem'> }) {
  const { __typename, name, highlights, list, discussion } = result;
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(list?.type)}
      fields={{ name }}
      highlights={highlights}
      folderMetadata={{ ...getFolderMetadata(discussion), extra: [list?.name] }}
      onPress={() => openListItem(result)}
    />
  );
}

/** A note or an expense sheet. */
function ToolSearchResult({ result }: { result: ResultOf<'Note' | 'ExpenseList'> }) {
  const { __typename, id, name, highlights, discussion } = result;
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(__typename)}
      fields={{ name }}
      highlights={highlights}
      titleLines={__typename === 'Note' ? 1 : undefined}
      showDetails
      folderMetadata={getFolderMetadata(discussion)}
      onPress={() => openTool(__typename, id, discussion?.externalChatId)}
    />
  );
}
