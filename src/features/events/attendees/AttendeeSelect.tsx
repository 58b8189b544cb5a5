import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import type { AttendeeCandidate } from './candidates';
import { InviteUserItem } from './InviteUserItem';

interface AttendeeSelectProps {
  users: readonly AttendeeCandidate[];
  selectedIds: readonly string[];
  isSearching: boolean;
  searchInput: string;
  onPress: (candidate: AttendeeCandidate) => void;
}

function headingFor(isSearching: boolean, searchInput: string): string {
  if (!isSearching) return 'People Added';
  return searchInput ? 'People To Add' : 'Previously Added';
}

/** Those who can be invited, or who are. */
export function AttendeeSelect({
  users,
  selectedIds,
  isSearching,
  searchInput,
  onPress,
}: AttendeeSelectProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      data={users}
      extraData={[selectedIds, isSearching]}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={[column, { paddingBottom: bottom }]}
      {...keepFieldFocus}
      ListHeaderComponent={
        <SurfaceAwareContainer paddingVertical="s">
          <Text fontWeight="medium" role="heading">
            {headingFor(isSearching, searchInput)}
          </Text>
          {isSearching && (
            <Text variant="metadata-m" color="grey">
              * Outside of your folder
            </Text>
          )}
        </SurfaceAwareContainer>
      }
      ListEmptyComponent={
        <SurfaceAwareContainer>
          <Text italic color="red">
            {'There are no matching results. \n\nPlease try again or type a valid email address like '}
            rose@example.com for the option to add.
          </Text>
        </SurfaceAwareContainer>
      }
      renderItem={({ item }) => (
        <InviteUserItem
          candidate={item}
          isSelected={selectedIds.includes(item.id)}
          isRemovable={!isSearching}
          onPress={() => onPress(item)}
        />
      )}
    />
  );
}
