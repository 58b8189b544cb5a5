import type { ComponentType } from 'react';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { openFolder, openListItem, openTool } from '../searchResultActions';
import type { ResultOf, SearchResult } from '../useSearch';
import { EventItemSearchResult } from './EventItemSearchResult';
import { ListSearchResult } from './ListSearchResult';
import { RecipeListItemSearchResult } from './RecipeListItemSearchResult';
import { getFolderMetadata, SearchResultItem } from './SearchResultItem';
import { TasksSearchResult } from './TasksSearchResult';

const rows: { [Type in SearchResult['__typename']]: ComponentType<{ result: ResultOf<Type> }> } = {
  Discussion: FolderSearchResult,
  ListItem: ListItemSearchResult,
  Note: ToolSearchResult,
  ExpenseList: ToolSearchResult,
  RecipeListItem: RecipeListItemSearchResult,
  DailyPlanItem: EventItemSearchResult,
  UserFamilyDuty: EventItemSearchResult,
  Tasks: TasksSearchResult,
  TaskSchedule: TasksSearchResult,
  CheckList: ListSearchResult,
  EventList: ListSearchResult,
  MealPlan: ListSearchResult,
  RecipeCollection: ListSearchResult,
  ShoppingList: ListSearchResult,
  TaskList: ListSearchResult,
};

/** The row of one result, by its kind. */
export function SearchResultItemWrapper({ result }: { result: SearchResult }) {
  const Row = rows[result.__typename] as ComponentType<{ result: SearchResult }> | undefined;
  return Row ? <Row result={result} /> : null;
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
