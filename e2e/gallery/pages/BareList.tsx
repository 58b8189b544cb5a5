import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { items, Row } from './DragLists';

/** The same rows as on the page of the drag lists, to compare speeds. */
export default function BareList() {
  return (
    <View style={StyleSheet.absoluteFill}>
      <FlashList data={items} keyExtractor={({ id }) => id} renderItem={({ item }) => <Row item={item} />} />
    </View>
  );
}
