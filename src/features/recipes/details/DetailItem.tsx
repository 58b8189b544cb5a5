import { type GlyphName, Icon } from '@/design/icons/Icon';
import { IconFrame } from '@/design/icons/IconFrame';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import type { SpacingName } from '@/design/theme/styleInputs';

interface DetailItemProps {
  name: string;
  iconName: GlyphName;
  iconWidth?: number;
  marginBottom?: SpacingName;
  value: string | null | undefined;
}

/** One fact of a recipe; nothing when it is unknown. */
export function DetailItem({ name, iconName, iconWidth = 14, marginBottom = 'xxs', value }: DetailItemProps) {
  if (!value) return null;
  return (
    <Box variant="basicRow" columnGap="s" paddingVertical="xs" marginBottom={marginBottom}>
      <Box variant="basicRow" flexGrow={1} columnGap="xs">
        <IconFrame size={18}>
          <Icon name={iconName} width={iconWidth} height={14} />
        </IconFrame>
        <Text variant="metadata-m" fontWeight="medium">
          {name}
        </Text>
      </Box>
      <Box width="66%" flexShrink={1}>
        <LinkAwareText
          text={value}
          variant="metadata-m-tall"
          textAlign="right"
          numberOfLines={1}
          ellipsizeMode="tail"
        />
      </Box>
    </Box>
  );
}
