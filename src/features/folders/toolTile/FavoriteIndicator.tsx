import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { BoxShadow } from '@/design/shadows/BoxShadow';

interface FavoriteIndicatorProps {
  /** Of the tool. */
  name: string;
  isFavorite: boolean;
  onPress: () => void;
}

export function FavoriteIndicator({ name, isFavorite, onPress }: FavoriteIndicatorProps) {
  return (
    <BoxShadow outerOffset={[1, 0]} innerOffset={[1, 0]} borderRadius="pillButton">
      <Button
        width={24}
        height={24}
        borderRadius="pillButton"
        backgroundColor="white"
        hitSlop={10}
        accessibilityLabel={isFavorite ? `Remove bookmark of ${name}` : `Bookmark ${name}`}
        onPress={onPress}
      >
        <Icon name="Star" size={18.5} color={isFavorite ? 'favorite' : 'grey'} />
      </Button>
    </BoxShadow>
  );
}
