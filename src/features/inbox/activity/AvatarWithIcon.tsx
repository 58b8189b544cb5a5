import { Avatar, type AvatarProps } from '@/design/avatars/Avatar';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import type { ColorInput } from '@/design/theme/colorMaths';

interface AvatarWithIconProps extends Pick<AvatarProps, 'variant' | 'name' | 'uri'> {
  iconName: GlyphName;
  iconSize: number;
  iconColor?: ColorInput;
}

export function AvatarWithIcon({
  variant = 'small',
  name,
  uri,
  iconName,
  iconSize,
  iconColor,
}: AvatarWithIconProps) {
  return (
    <Box>
      <Avatar variant={variant} name={name} uri={uri} />
      <Box position="absolute" top={-8} left={-8}>
        <Shape variant="circle" size={20} backgroundColor="white" borderColor="white" borderWidth={1}>
          <Icon name={iconName} size={iconSize} color={iconColor} />
        </Shape>
      </Box>
    </Box>
  );
}
