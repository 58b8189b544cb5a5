import { StyleSheet } from 'react-native';
import { SmallButton } from '@/design/buttons/SmallButton';
import { Icon } from '@/design/icons/Icon';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { palette } from '@/design/theme/palette';
import { borderRadii } from '@/design/theme/tokens';

interface FavoriteIndicatorProps {
  /** Of the tool. */
  name: string;
  isFavorite: boolean;
  onPress: () => void;
}

export function FavoriteIndicator({ name, isFavorite, onPress }: FavoriteIndicatorProps) {
  return (
    <BoxShadow outerOffset={[1, 0]} innerOffset={[1, 0]} borderRadius="pillButton">
      <SmallButton
        size={24}
        style={styles.disc}
        accessibilityLabel={isFavorite ? `Remove bookmark of ${name}` : `Bookmark ${name}`}
        onPress={onPress}
      >
        <Icon name="Star" size={18.5} color={isFavorite ? 'favorite' : 'grey'} />
      </SmallButton>
    </BoxShadow>
  );
}

const styles = StyleSheet.create({
  disc: { borderRadius: borderRadii.pillButton, backgroundColor: palette.white },
});
