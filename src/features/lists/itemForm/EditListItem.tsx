import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Text } from '@/design/primitives/Text';
import { useStayWhenGone } from '@/design/toasts/useCloseWhenGone';
import type { ListRecord } from '@/features/tools/listRecord';
import { useListItemForFormQuery, useListSectionsQuery } from '@/graphql/operations.generated';
import { ListItemForm } from './ListItemForm';

/** Edits one item of a checklist or shopping list. */
export function EditListItem() {
  const { id, listId, listType } = useRoute<RouteProp<Routes, 'EditListItem'>>().params;
  const item = useListItemForFormQuery({ variables: { id } });
  // Without the sections the form would take the item out of its own.
  const sections = useListSectionsQuery({ variables: { listId } });
  const list = sections.data?.list as ListRecord | null | undefined;
  const task = (item.data ?? item.previousData)?.task;
  useStayWhenGone(id, Boolean(task), item.error);
  // Whatever is read later leaves the form and its words in place.
  const [isRead, setIsRead] = useState(false);
  if (!isRead && !item.loading) setIsRead(true);
  const isLoading = !isRead || (sections.loading && !list);
  if (isLoading || !task || !list) return <Unloaded isLoading={isLoading} />;
  return <ListItemForm task={task} listType={listType} sections={list.sections ?? []} />;
}

function Unloaded({ isLoading }: { isLoading: boolean }) {
  useScreenHeader(
    <ScreenHeader
      variant="modalCenteredTitle"
      inColumn
      LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    />,
  );
  if (isLoading) return <ActivityIndicator size="large" />;
  return (
    <Text textAlign="center" padding="xl">
      This item can't be read right now.
    </Text>
  );
}
