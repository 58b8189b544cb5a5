import { useState } from 'react';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { PinnedTools } from './PinnedTools';
import { StarredHeader } from './StarredHeader';

/** The bookmarked tools. Opening one closes them first. */
export function Starred() {
  useScreenHeader(<StarredHeader />);
  const close = useGoBack();
  const windowWidth = useWindowDimensions().width;
  const [sheetWidth, setSheetWidth] = useState<number>();
  return (
    <Box
      flex={1}
      backgroundColor="white"
      onLayout={({ nativeEvent: { layout } }) => {
        // A screen that lies beneath another may have no width at all.
        if (layout.width > 0 && layout.width < windowWidth) setSheetWidth((known) => known ?? layout.width);
      }}
    >
      <PinnedTools listType="favorites" showAll inset containerSize={sheetWidth} onPressItem={close} />
    </Box>
  );
}
