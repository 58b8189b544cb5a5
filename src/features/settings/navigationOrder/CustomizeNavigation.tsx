import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { isInTabBar, type TabBarEntry } from '@/design/navigation/navigationIcons';
import { Box } from '@/design/primitives/Box';
import { ListHeader } from './ListHeader';
import { NavigationItem } from './NavigationItem';

const ROW_HEIGHT = 60;

const header = <BackHeader />;

const keyOf = (entry: TabBarEntry) => entry;

function moveEntry(key: string, index: number): void {
  const others = getSettingsValue('navigationSortOrder').filter((entry) => entry !== key);
  const next = others.filter(isInTabBar)[index];
  const navigationSortOrder = others.toSpliced(next ? others.indexOf(next) : others.length, 0, key);
  Analytics.track('change_navigation_sort_order', { ...navigationSortOrder });
  saveLocalSettings({ navigationSortOrder });
}

/** Where people put the entries of the tab bar in order; the first tab is the one that the app opens on. */
export function CustomizeNavigation() {
  const order = useReactiveSettings('navigationSortOrder') as readonly TabBarEntry[];
  const listProps = useSingleColumnListProps(ROW_HEIGHT);
  useScreenHeader(header);
  return (
    <Box flex={1} {...column}>
      <DraggableFlatList
        {...listProps}
        listKey="CustomizeNavigation"
        data={order.filter(isInTabBar)}
        keyExtractor={keyOf}
        renderItem={({ item }) => <NavigationItem item={item} />}
        ListHeaderComponent={<ListHeader />}
        scrollEnabled={false}
        onDragEnd={(_positions, key, index) => moveEntry(key, index)}
      />
    </Box>
  );
}
