import type { ApolloCache } from '@apollo/client';
import { createRef, type FC, type Ref, useState } from 'react';
import { OptionsMenu, type OptionsMenuHandle, OptionsMenuSubtitleSpacing } from '@/design/menus/OptionsMenu';
import { bindInputs } from '@/design/primitives/bindInputs';
import { Text } from '@/design/primitives/Text';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListRecord } from '@/features/tools/listRecord';
import { sendTicksFirst } from '@/features/tools/ticks/ticks';
import { ListDocument, TaskStatus, useEditListBulkStatusMutation } from '@/graphql/operations.generated';
import { openListVariables } from '../data/openList';

interface DeleteListItemsMenuProps {
  listId: string | undefined;
  count: number | null | undefined;
  ref?: Ref<OptionsMenuHandle> | undefined;
}

/** Gives the menu that asks before all checked items of a list are deleted, and what opens and closes it. */
export function useDeleteListItems() {
  const [menu] = useState(createMenu);
  return menu;
}

function createMenu() {
  const menu = createRef<OptionsMenuHandle>();
  const Component: FC<Omit<DeleteListItemsMenuProps, 'ref'>> = bindInputs(DeleteListItemsMenu, { ref: menu });
  return [Component, () => menu.current?.show(), () => menu.current?.hide()] as const;
}

function DeleteListItemsMenu({ listId, count, ref }: DeleteListItemsMenuProps) {
  const [editBulkStatus] = useEditListBulkStatusMutation();
  const sayNotSaved = useNotSavedNotice();
  if (!listId || count === undefined || count === null) return null;

  const deleteItems = () =>
    sendTicksFirst(listId)
      .then(() =>
        editBulkStatus({
          variables: { input: { listId, status: TaskStatus.complete, delete: true } },
          update: (cache) => dropCheckedItems(cache, listId),
        }),
      )
      .catch(sayNotSaved);
  return (
    <OptionsMenu
      ref={ref}
      type="confirm"
      SubtitleComponent={
        <Text {...OptionsMenuSubtitleSpacing}>
          Once you delete your <Text fontWeight="bold">{count}</Text> checked items, they're gone for good,
          there's no turning back.
        </Text>
      }
      options={[
        { title: 'Yes, delete all checked items from this list', color: 'red', onPress: deleteItems },
        { title: 'Cancel' },
      ]}
    />
  );
}

function dropCheckedItems(cache: ApolloCache, listId: string): void {
  const data = cache.readQuery({ query: ListDocument, variables: openListVariables(listId) });
  const { items } = (data?.list ?? {}) as Partial<ListRecord>;
  for (const { id, key, status } of items?.nodes ?? [])
    if (status === TaskStatus.complete)
      cache.evict({ id: cache.identify({ __typename: 'ListItem', id, key }) });
  cache.gc();
}
