import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { emitEvent } from '@/core/state/eventBus';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { PickRow } from '@/design/pickers/PickRow';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { useTypeOfListsByDiscussionId } from '@/features/folders/defaultLists/useTypeOfListsByDiscussionId';
import { PickerHeader } from './PickerHeader';

const header = <PickerHeader title="Change List" backLabel="Cancel" />;

/** Picks one of a folder's lists. */
export function ListPicker() {
  useScreenHeader(header);
  const { value, discussionId, listType } = useRoute<RouteProp<Routes, 'ListPicker'>>().params;
  const lists = useTypeOfListsByDiscussionId(listType, discussionId);
  const { bottom } = usePlatformInsets();
  const goBack = useGoBack();
  if (lists.loading && lists.data.length === 0) return <ActivityIndicator size="large" />;

  const loadMore = () => {
    if (lists.hasNextPage) lists.fetchMore({ variables: { after: lists.cursor } }).catch(sendError);
  };
  const pick = (id: string) => {
    emitEvent('selectListId', id);
    goBack();
  };
  return (
    <FlatList
      role="radiogroup"
      data={lists.data}
      keyExtractor={({ id }) => id}
      contentContainerStyle={[column, { paddingBottom: bottom }]}
      renderItem={({ item }) => (
        <PickRow isSelected={item.id === value} checkSize={22} onPress={() => pick(item.id)}>
          <Icon name="SquareCheck" size={16} />
          <Text flex={1}>{item.name}</Text>
        </PickRow>
      )}
      onEndReached={loadMore}
      onEndReachedThreshold={3}
    />
  );
}
