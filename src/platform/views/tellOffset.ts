import type { FlatList } from 'react-native';

/** Phones tell a list of every scroll. */
export function tellOffset(_list: FlatList | null): void {}
