import { format, parseISO } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { useConfirmNavigateFromTask } from '../searchResultActions';
import type { ResultOf } from '../useSearch';
import { getFolderMetadata, SearchResultItem } from './SearchResultItem';
import { useListLabel } from './useListLabel';

function dateOf(result: ResultOf<'Tasks' | 'TaskSchedule'>): string | undefined {
  const [occurringOn, startDate] =
    result.__typename === 'Tasks'
      ? [result.taskOccurringOn, result.taskStartDate]
      : [result.taskOriginalOccurringOn, result.taskOriginalStartDate];
  if (startDate) return format(parseISO(startDate), dateDisplayFormat.abbreviatedMonthDay);
  return occurringOn
    ? format(parseISO(occurringOn), dateDisplayFormat.abbreviatedDayNameAndMonthWithTime)
    : undefined;
}

function statusOf(result: ResultOf<'Tasks' | 'TaskSchedule'>): string | undefined {
  if (result.__typename !== 'Tasks' || !result.status) return undefined;
  return result.status === 'complete' ? 'Complete' : 'Incomplete';
}

export function TasksSearchResult({ result }: { result: ResultOf<'Tasks' | 'TaskSchedule'> }) {
  const { __typename, name, highlights, users, listId, discussion } = result;
  const { confirmNavigate } = useConfirmNavigateFromTask(result);
  const list = useListLabel(listId);
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(__typename)}
      fields={{ name, formattedDate: dateOf(result), status: statusOf(result) }}
      highlights={highlights}
      showDetails
      folderMetadata={{ ...getFolderMetadata(discussion), extra: [list.name] }}
      onPress={confirmNavigate}
    >
      {users && users.length > 0 && (
        <FamilyAvatar users={users} variant="xxxsmall" textVariant="subtext" marginVertical="none" />
      )}
    </SearchResultItem>
  );
}
