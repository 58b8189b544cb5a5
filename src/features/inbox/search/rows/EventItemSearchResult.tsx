import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { eventDatesOf, useConfirmNavigateFromEvent } from '../searchResultActions';
import type { ResultOf } from '../useSearch';
import { SearchResultItem } from './SearchResultItem';
import { useListLabel } from './useListLabel';

/** What the field for a place once began with. */
const NO_PLACE = 'Your Address Here';

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export function EventItemSearchResult({ result }: { result: ResultOf<'DailyPlanItem' | 'UserFamilyDuty'> }) {
  const { __typename, name, location, description, highlights, source, createdFrom, eventListId } = result;
  const { isAllDay } = eventDatesOf(result);
  const { eventStartDate, confirmNavigate } = useConfirmNavigateFromEvent(result);
  const list = useListLabel(eventListId);
  const written = (pattern: string) => eventStartDate && format(eventStartDate, pattern);
  return (
    <SearchResultItem
      __typename={__typename}
      iconName={getIconNameByToolType(__typename)}
      fields={{
        name,
        date: written(dateDisplayFormat.abbreviatedMonthDayYear),
        time: isAllDay ? undefined : written(dateDisplayFormat.hour12FormatPlusAmPm),
        location: location === NO_PLACE ? undefined : location,
        description,
      }}
      highlights={highlights}
      showDetails
      folderMetadata={{
        name: createdFrom?.name ?? capitalised(source ?? ''),
        background: createdFrom?.background,
        extra: [list.name],
      }}
      onPress={confirmNavigate}
    />
  );
}
