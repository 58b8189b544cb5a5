import type { ReactNode } from 'react';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';

export const ICON_CONTAINER_WIDTH = 45;

interface DetailRowProps {
  icon?: GlyphName;
  iconSize?: number;
  /** Instead of an icon. */
  Mark?: ReactNode;
  children: ReactNode;
}

/** A row of an event's details: what it is about stands in a column of its own. */
export const DetailRow = ({ icon, iconSize = 17, Mark, children }: DetailRowProps) => (
  <Box variant="basicRow" paddingVertical="s">
    <Box width={ICON_CONTAINER_WIDTH}>{icon ? <Icon name={icon} size={iconSize} /> : Mark}</Box>
    <Box flex={1}>{children}</Box>
  </Box>
);
