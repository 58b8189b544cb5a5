import { Pressable, type RefreshControlProps } from 'react-native';
import { Icon } from '@/shared/components/icons/Icon';
import { ActivityIndicator } from '@/shared/components/primitives/ActivityIndicator';

/** Refreshes a list where nobody can pull it down. */
export function RefreshButton({ refreshing, onRefresh }: RefreshControlProps) {
  return (
    <Pressable
      role="button"
      aria-label="Refresh"
      aria-busy={refreshing}
      disabled={refreshing}
      onPress={onRefresh}
      style={{ alignSelf: 'flex-end', width: 44, height: 24, alignItems: 'center', justifyContent: 'center' }}
    >
      {refreshing ? <ActivityIndicator noFill /> : <Icon name="ArrowRotateRight" size={14} color="grey" />}
    </Pressable>
  );
}
