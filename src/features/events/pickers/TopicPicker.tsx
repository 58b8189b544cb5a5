import { type RouteProp, useRoute } from '@react-navigation/native';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { PickRow } from '@/design/pickers/PickRow';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { Emoji } from '@/design/text/Emoji';
import { PickerHeader } from './PickerHeader';

const header = <PickerHeader title="Select a Folder" backLabel="Back" />;

/** Picks one of the user's folders. */
export function TopicPicker() {
  useScreenHeader(header);
  const { value } = useRoute<RouteProp<Routes, 'TopicPicker'>>().params;
  const { currentUser } = useCurrentUser();
  const goBack = useGoBack();
  if (!currentUser) return <ActivityIndicator />;

  const pick = (id: string) => {
    emitEvent('selectTopic', id);
    goBack();
  };
  return (
    <FlatList
      role="radiogroup"
      data={currentUser.discussions ?? []}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[column, { paddingBottom: DASHBOARD_BOTTOM_TAB_BAR_HEIGHT }]}
      renderItem={({ item: { id, name, background } }) => {
        const label = extractEmojiFromName(name ?? '');
        const isSelected = id === value;
        return (
          <PickRow isSelected={isSelected} checkSize={22} onPress={() => pick(id)}>
            {label.emoji ? <Emoji variant="default">{label.emoji}</Emoji> : null}
            <Text flex={1} numberOfLines={1} ellipsizeMode="tail">
              {label.name}
            </Text>
            {!isSelected && (
              <Shape
                variant="circle"
                size={10}
                backgroundColor={background ?? undefined}
                borderColor={background ?? undefined}
                borderWidth={1}
              />
            )}
          </PickRow>
        );
      }}
    />
  );
}
