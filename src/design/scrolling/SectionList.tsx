// biome-ignore lint/style/noRestrictedImports: this is what the others use
import { SectionList as PlatformSectionList, type SectionListProps } from 'react-native';
import { withNoticeRoom } from './withNoticeRoom';

/** Reaches the foot of the screen: its end can be scrolled above the notices there. */
export const SectionList = <Item, Section>(props: SectionListProps<Item, Section>) => (
  <PlatformSectionList {...props} ListFooterComponent={withNoticeRoom(props)} />
);
