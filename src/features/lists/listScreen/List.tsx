import { useReactiveVar } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_PAGINATION_THRESHOLD, NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import { reactiveListQueryVar } from '@/core/state/reactiveVariables';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { useSavedOrder } from '@/design/dragLists/useSavedOrder';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { useOptionsMenu } from '@/design/menus/useOptionsMenu';
import type { ComponentInput } from '@/design/primitives/renderPropsComponent';
import { useAINotification } from '@/features/tools/useAINotification';
import { useList } from '@/features/tools/useList';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { isSectionEntry, isSectionKey, type SectionEntry } from '../data/grouping';
import { useListSettings } from '../listActions/listSettings';
import { ListItem } from '../listItem/ListItem';
import { DRAGGABLE_LIST_ITEM_HEIGHT } from '../listItem/sizes';
import { endStandstill, useStandstill } from '../listItem/standstill';
import { lastAddedId, newItems } from '../quickAdd/newItems';
import { isNewRow, newKeyOf, withNewRows } from '../quickAdd/newRow';
import { SectionActions, type SectionActionsHandle } from '../sections/SectionActions';
import { SectionHeaderItem } from '../sections/SectionHeaderItem';
import { EmptyList } from './EmptyList';
import { type ListEntry, listEntries, listQueryText } from './listQuery';
import { useCollapsedSections } from './useCollapsedSections';
import { useListDrops } from './useListDrops';

interface ListProps {
  listId: string;
  listType: ListTypeEnum;
  draggingDisabled?: boolean | undefined;
  /** Stands under the entries, if there are any. */
  ListFooterComponent?: ComponentInput;
}

/** The height of the name and the add field above the list. */
const ABOVE_LIST = 170;
const keyOf = ({ key }: ListEntry) => key;

const AI_NOTICES: Partial<Record<ListTypeEnum, string>> = {
  ShoppingList: "while we're filling in your shopping list.",
  TaskList: "while we're filling in your to-do list.",
};

/** The items of a to-do list, checklist or shopping list under their sections. */
export function List({ listId, listType, draggingDisabled, ListFooterComponent }: ListProps) {
  const settings = useListSettings(listId);
  const query = listQueryText(listType, settings);
  const list = useList({ listId, query });
  const waiting = newItems.useAll().filter(({ state }) => state === 'waiting');
  const shown = list.data && withNewRows(list.data, waiting);
  const rows = shown ? listEntries(listType, settings, shown) : [];
  const entries = useStandstill<ListEntry>({ rows, hasMore: list.hasNextPage }, `${listId} ${query}`);
  const addedId = useReactiveVar(lastAddedId);
  const savedOrder = useSavedOrder(listType, entries, keyOf);
  const { isCollapsed, collapse, expand, toggle } = useCollapsedSections();

  // All that edits a list finds it in the cache under the query of the screen that is seen.
  useFocusEffect(
    useCallback(() => {
      reactiveListQueryVar(query);
    }, [query]),
  );

  useAINotification({
    description: AI_NOTICES[listType] ?? "while we're filling in your checklist.",
    generating: list.generating,
  });

  const handleDrop = useListDrops({
    list: shown,
    entries,
    listId,
    listType,
    savedOrder,
    onDropInto: (sectionId) => sectionId && expand(sectionId),
  });
  const sectionIdOf = (key: string) =>
    entries.find((entry): entry is SectionEntry => entry.key === key && isSectionEntry(entry))?.section.id;

  const [SectionMenu, showSectionMenu] = useOptionsMenu();
  const actions = useRef<SectionActionsHandle>(null);
  const openMenu = (section: SectionEntry['section']) => {
    actions.current?.setSection(section);
    showSectionMenu();
  };

  const renderItem = ({ item }: { item: ListEntry }) => {
    if (!isSectionEntry(item)) {
      if (item.sectionId && isCollapsed(item.sectionId)) return null;
      return <ListItem item={item} listId={listId} listType={listType} />;
    }
    const { section } = item;
    const isOwnSection =
      listType !== 'ShoppingList' && list.data?.sections?.some(({ id }) => id === section.id);
    const { id, name, pendingCount, completedCount } = section;
    return (
      <SectionHeaderItem
        id={id}
        name={name}
        collapsed={isCollapsed(id)}
        count={(pendingCount ?? 0) + (settings.showCheckedItems ? (completedCount ?? 0) : 0)}
        onPress={toggle}
        onPressEllipsis={isOwnSection ? () => openMenu(section) : undefined}
      />
    );
  };

  const insets = useSafeAreaInsets();
  return (
    <>
      <KeyboardAvoidingView style={{ flex: 1 }}>
        <DraggableFlatList
          {...useSingleColumnListProps(DRAGGABLE_LIST_ITEM_HEIGHT)}
          data={entries}
          keyExtractor={keyOf}
          renderItem={renderItem}
          listKey={listType}
          draggingDisabled={draggingDisabled}
          disabledKeys={entries.filter(isNewRow).map(keyOf)}
          shownKey={addedId && newKeyOf(addedId)}
          onDragStart={(_, key) => isSectionKey(key) && collapse(sectionIdOf(key))}
          onDragEnd={(positions, key) => {
            if (isSectionKey(key)) expand(sectionIdOf(key));
            endStandstill();
            handleDrop(positions, key);
          }}
          onEndReached={list.handleFetchMore}
          onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
          refreshing={list.refreshing}
          onRefresh={list.onRefresh}
          containerVerticalInsets={NAVIGATION_HEADER_HEIGHT + ABOVE_LIST + insets.top + insets.bottom}
          contentContainerStyle={{ paddingBottom: insets.bottom, flexGrow: 1 }}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            <EmptyList
              listType={listType}
              isLoaded={list.data !== undefined}
              hasFailed={list.error !== undefined}
              onRetry={list.onRefresh}
            />
          }
          ListFooterComponent={entries.length > 0 ? ListFooterComponent : undefined}
        />
      </KeyboardAvoidingView>
      <SectionMenu
        options={[
          {
            title: 'Edit section name',
            icon: 'Pencil',
            onPress: () => actions.current?.showRenameSectionPrompt(),
          },
          {
            title: 'Delete this section',
            icon: 'Trash',
            color: 'red',
            onPress: () => actions.current?.showDeleteSectionConfirmation(),
          },
        ]}
      />
      <SectionActions ref={actions} listId={listId} />
    </>
  );
}
