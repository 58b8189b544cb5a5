import type { Ref } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is what the others use
import { type FlatListProps, FlatList as PlatformFlatList } from 'react-native';
import { withNoticeRoom } from './withNoticeRoom';

interface Props<Item> extends FlatListProps<Item> {
  ref?: Ref<PlatformFlatList<Item>>;
}

/** For references to one. */
export type FlatList<Item = unknown> = PlatformFlatList<Item>;

/** Reaches the foot of the screen: its end can be scrolled above the notices there. */
export const FlatList = <Item,>(props: Props<Item>) => (
  <PlatformFlatList {...props} ListFooterComponent={withNoticeRoom(props)} />
);
