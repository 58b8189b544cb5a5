import { type RouteProp, useRoute } from '@react-navigation/native';
import { useController } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { type BulkTaskInput, useDiscussionFrequentlyAddedItemsQuery } from '@/graphql/operations.generated';
import { QuickAddItem } from './QuickAddItem';

export const isSameItem = (one: BulkTaskInput, other: BulkTaskInput): boolean =>
  one.name === other.name && one.sectionName === other.sectionName;

/** The items that the family adds most often, to be ticked. */
export function QuickAddForm() {
  const { discussionId } = useRoute<RouteProp<Routes, 'QuickAddShoppingList'>>().params;
  const { data } = useDiscussionFrequentlyAddedItemsQuery({
    variables: { id: discussionId },
    // What somebody else adds meanwhile would move the rows under the finger.
    refetchOn: false,
  });
  const { value, onChange } = useController({ name: 'itemsInput' }).field;
  const ticked: readonly BulkTaskInput[] = value;
  const { bottom } = usePlatformInsets();
  return (
    <ScrollView contentContainerStyle={{ ...column, paddingBottom: bottom }}>
      {data?.discussion?.frequentlyAddedItems?.map(({ id, sectionName, ...item }) => {
        const name = item.name ?? '';
        const others = ticked.filter((other) => !isSameItem(other, { name, sectionName }));
        const isSelected = others.length < ticked.length;
        return (
          <QuickAddItem
            key={id}
            name={name}
            sectionName={sectionName}
            isSelected={isSelected}
            onPress={() => onChange(isSelected ? others : [...others, { name, sectionName }])}
          />
        );
      })}
    </ScrollView>
  );
}
