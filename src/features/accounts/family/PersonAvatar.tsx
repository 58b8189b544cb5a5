import { Avatar, type AvatarProps } from '@/design/avatars/Avatar';
import { colorWithOpacity } from '@/design/theme/colorMaths';

const letterColor = colorWithOpacity({ color: 'softBlack', opacity: 0.6 });

/** An avatar whose letter is dark on the person's own colour. */
export const PersonAvatar = (props: AvatarProps) => <Avatar textColor={letterColor} {...props} />;
