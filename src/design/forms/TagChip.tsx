import { memo } from 'react';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';

export interface Tag {
  /** Place in the list. */
  index: number;
  name: string;
}

const LOOKS = {
  default: { backgroundColor: 'blue', borderWidth: 0, color: 'white', icon: 'XCloseFilled', verb: 'Remove' },
  muted: {
    backgroundColor: 'whiteDarkest',
    borderWidth: 0,
    color: 'softBlack',
    icon: 'PlusCircle',
    verb: 'Add',
  },
  outline: {
    backgroundColor: 'white',
    borderWidth: 1,
    color: 'softBlack',
    icon: 'XCloseFilled',
    verb: 'Remove',
  },
} as const;

interface TagChipProps {
  variant?: keyof typeof LOOKS;
  tag: Tag;
  onPress?: (tag: Tag) => void;
}

export const TagChip = memo(function TagChip({ variant = 'default', tag, onPress }: TagChipProps) {
  const { color, icon, verb, ...frame } = LOOKS[variant];
  return (
    <Button
      disabled={!onPress}
      disabledOpacity={1}
      accessibilityLabel={onPress && `${verb} ${tag.name}`}
      onPress={() => onPress?.(tag)}
    >
      <Box
        padding="xxs"
        marginRight="xxs"
        marginBottom="xxs"
        borderRadius="tagChip"
        borderColor="greyLightest"
        {...frame}
      >
        <Box variant="basicRow" paddingVertical="xxs" paddingHorizontal="xs">
          <Text variant="metadata-m" color={color}>
            {tag.name}
          </Text>
          {onPress && (
            <Box marginLeft="xs">
              <Icon name={icon} size={16} color={color} />
            </Box>
          )}
        </Box>
      </Box>
    </Button>
  );
});
