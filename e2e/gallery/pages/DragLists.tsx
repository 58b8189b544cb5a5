import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DraggableFlatList } from '@/design/dragLists/DraggableFlatList';
import { DraggableList } from '@/design/dragLists/DraggableList';
import { MasonryTileList } from '@/design/dragLists/MasonryTileList';
import { useSingleColumnListProps } from '@/design/dragLists/useSingleColumnListProps';
import { useMultiColumnTileListProps } from '@/design/layout/gridDimensions';

interface Item {
  id: string;
  name: string;
  height: number;
}

const query = new URLSearchParams(typeof window === 'undefined' ? '' : window.location.search);
const isHeader = (item: Item) => item.id.startsWith('section');
export const items = Array.from({ length: Number(query.get('count') ?? 60) }, (_, index): Item => {
  const name = index % 8 === 4 ? `Section ${index}` : `Item ${index}`;
  return { id: name.toLowerCase().replace(' ', '-'), name, height: 50 + ((index * 37) % 100) };
});

const keyOf = (item: Item) => item.id;

/** What the owners of the lists would hear, for people and for the browser tests. */
function useLog() {
  const [log, setLog] = useState<readonly string[]>([]);
  return { log: log.join('\n'), note: (line: string) => setLog((lines) => [line, ...lines].slice(0, 4)) };
}

export function Row({ item, onPress }: { item: Item; onPress?: () => void }) {
  return (
    <Pressable role="button" style={[styles.row, { minHeight: 68 }]} onPress={onPress}>
      <View style={[styles.dot, isHeader(item) && styles.header]} />
      <View>
        <Text>{item.name}</Text>
        <Text>To-do list</Text>
      </View>
    </Pressable>
  );
}

function Rows() {
  const { log, note } = useLog();
  const [collapsed, setCollapsed] = useState<readonly string[]>([]);
  const sectionOf = new Map<string, string | undefined>();
  let section: string | undefined;
  for (const item of items) {
    if (isHeader(item)) section = item.id;
    else sectionOf.set(item.id, section);
  }
  return (
    <>
      <Text role="log">{log}</Text>
      <DraggableFlatList
        {...useSingleColumnListProps(68)}
        data={items}
        keyExtractor={keyOf}
        listKey="Rows"
        onDragStart={(_, key) => {
          if (key.startsWith('section')) setCollapsed((keys) => [...keys, key]);
          note(`start ${key}`);
        }}
        onDragEnd={(_, key, to) => {
          setCollapsed((keys) => keys.filter((other) => other !== key));
          note(`end ${key} ${to}`);
        }}
        disabledKeys={['item-1']}
        renderItem={({ item }) =>
          collapsed.includes(sectionOf.get(item.id) ?? '') ? null : (
            <Row item={item} onPress={() => note(`press ${item.id}`)} />
          )
        }
      />
    </>
  );
}

function Tiles({ isStackable }: { isStackable: boolean }) {
  const { log, note } = useLog();
  const grid = useMultiColumnTileListProps(0.45);
  return (
    <>
      <Text role="log">{log}</Text>
      <DraggableFlatList
        {...grid}
        data={items}
        keyExtractor={keyOf}
        listKey="Tiles"
        stackableKeys={isStackable ? items.map(keyOf) : []}
        onDragEnd={(_, key, to, onto) => note(`end ${key} ${to} ${onto ?? ''}`)}
        ListHeaderComponent={<Text style={styles.title}>Drag a tile</Text>}
        renderItem={({ item }) => (
          <View style={styles.tile}>
            <Text>{item.name}</Text>
          </View>
        )}
      />
    </>
  );
}

function Heights() {
  const { log, note } = useLog();
  return (
    <>
      <Text role="log">{log}</Text>
      <DraggableList
        listContainerType="flatlist"
        data={items}
        keyExtractor={keyOf}
        listKey="Heights"
        onDragEnd={(_, key, to) => note(`end ${key} ${to}`)}
        renderItem={({ item }) => (
          <View style={[styles.row, { height: item.height }]}>
            <Text>{item.name}</Text>
          </View>
        )}
      />
    </>
  );
}

function Masonry() {
  const grid = useMultiColumnTileListProps(1.2);
  const [data, setData] = useState(items.slice(0, 25));
  const renderTile = ({ item }: { item: Item }, width?: number) => (
    <View style={[styles.tile, { width, height: item.height * 2 }]}>
      <Text>{item.name}</Text>
    </View>
  );
  return (
    <MasonryTileList
      {...grid}
      data={data}
      keyExtractor={keyOf}
      renderItem={renderTile}
      onRefresh={() => setData(items.slice(0, 25))}
      onEndReached={() => setData(items.slice(0, data.length + 25))}
      onEndReachedThreshold={2}
      ListHeaderComponent={<Text style={styles.title}>Folders</Text>}
      ListFooterComponent={
        <MasonryTileList
          {...grid}
          data={items.slice(0, 5)}
          keyExtractor={keyOf}
          renderItem={renderTile}
          ListHeaderComponent={<Text style={styles.title}>Templates</Text>}
        />
      }
    />
  );
}

export default function DragLists() {
  const kind = query.get('kind') ?? 'rows';
  return (
    <GestureHandlerRootView style={styles.screen}>
      {kind === 'rows' && <Rows />}
      {kind === 'tiles' && <Tiles isStackable={false} />}
      {kind === 'stacks' && <Tiles isStackable />}
      {kind === 'heights' && <Heights />}
      {kind === 'masonry' && <Masonry />}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, height: '100%', backgroundColor: 'white' },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderColor: '#ddd',
  },
  dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: '#b8dee5' },
  header: { backgroundColor: '#e5aca1' },
  tile: { minHeight: 60, padding: 12, borderRadius: 12, backgroundColor: '#b8dee5' },
  title: { padding: 16, fontSize: 20 },
});
