import { useState } from 'react';
import { openLink } from '@/core/navigation/linking';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { CardShadowContainer } from '@/design/shadows/CardShadowContainer';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';

export interface TooltipState {
  longUrl?: string | undefined;
  shortUrl?: string | undefined;
  top: number;
  left: number;
}

export const HIDDEN_TOOLTIP: TooltipState = { top: 0, left: 0 };

const MARGIN = 28;
const MAX_WIDTH = 250;

/** Shows under a link of a note where it leads. */
export function LinkTooltip({
  longUrl,
  shortUrl,
  top,
  left,
  ...box
}: TooltipState & Pick<BoxProps, 'onFocus' | 'onBlur'>) {
  const [width, setWidth] = useState(0);
  const windowWidth = useWindowDimensions().width;
  if (!longUrl) return null;
  const start = left - width < MARGIN ? MARGIN : Math.min(left, windowWidth - MARGIN - width);
  return (
    <Box
      {...keepFieldFocus}
      {...box}
      position="absolute"
      maxWidth={MAX_WIDTH}
      style={{ top: top + MARGIN, left: start }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <CardShadowContainer borderRadius="blockButton">
        <Button
          accessibilityRole="link"
          accessibilityLabel={longUrl}
          onPress={() => openLink(shortUrl ?? longUrl)}
        >
          <Box variant="basicRow" columnGap="xs" padding="s" maxWidth="100%">
            <Icon name="EditorToolbarHyperlink" size={16} />
            <Text
              variant="metadata-m"
              color="blue"
              fontWeight="medium"
              textDecorationLine="underline"
              numberOfLines={1}
              flexShrink={1}
            >
              {longUrl}
            </Text>
          </Box>
        </Button>
      </CardShadowContainer>
    </Box>
  );
}
