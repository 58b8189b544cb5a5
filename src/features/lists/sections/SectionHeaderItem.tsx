import { TouchableRow } from '@/design/buttons/TouchableRow';
import { EllipsisButton } from '@/design/headers/EllipsisButton';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { SpacingName } from '@/design/theme/styleInputs';
import { DRAGGABLE_LIST_ITEM_HEIGHT, LIST_ITEM_SPACER_WIDTH } from '../listItem/sizes';
import { CountBadge } from './CountBadge';

interface SectionHeaderItemProps {
  id: string;
  name: string | null;
  /** Shown while the section is collapsed. */
  count?: number | undefined;
  collapsed: boolean;
  showTopBorder?: boolean | undefined;
  marginTop?: SpacingName | undefined;
  height?: number | undefined;
  onPressEllipsis?: (() => void) | undefined;
  onPress: (id: string) => void;
}

export function SectionHeaderItem({
  id,
  name,
  count,
  collapsed,
  showTopBorder = true,
  marginTop = 'xs',
  height = DRAGGABLE_LIST_ITEM_HEIGHT,
  onPressEllipsis,
  onPress,
}: SectionHeaderItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <Box paddingHorizontal={gutter} marginTop={marginTop}>
      <Box
        variant="basicRow"
        height={height}
        borderTopWidth={showTopBorder ? 1 : 0}
        borderTopColor="whiteDarkest"
      >
        <TouchableRow
          flex={1}
          height="100%"
          alignItems="stretch"
          aria-expanded={!collapsed}
          onPress={() => onPress(id)}
        >
          <Box variant="basicRow" flex={1} columnGap="xs">
            <Box width={LIST_ITEM_SPACER_WIDTH} />
            <Icon name={collapsed ? 'CaretUp' : 'CaretDown'} size={10} />
            <Text fontWeight="medium" numberOfLines={1} ellipsizeMode="tail" flexShrink={1}>
              {name}
            </Text>
            {collapsed && count !== undefined && <CountBadge count={count} />}
          </Box>
        </TouchableRow>
        {onPressEllipsis && (
          <EllipsisButton accessibilityLabel={`Options for ${name}`} onPress={onPressEllipsis} />
        )}
      </Box>
    </Box>
  );
}
