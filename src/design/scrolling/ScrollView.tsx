import type { ComponentProps } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is what the others use
import { ScrollView as PlatformScrollView } from 'react-native';
import { NoticeRoom } from '../layout/NoticeRoom';

/** Reaches the foot of the screen: its end can be scrolled above the notices there. */
export const ScrollView = ({ children, ...props }: ComponentProps<typeof PlatformScrollView>) => (
  <PlatformScrollView {...props}>
    {children}
    {!props.horizontal && <NoticeRoom />}
  </PlatformScrollView>
);
