import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Avatar } from '@/design/avatars/Avatar';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { useDiscussionsQuery } from '@/graphql/operations.generated';

const PlanParticipantsHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={3}
    TitleComponent={<TitleText title="Folder Participants" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);
const header = <PlanParticipantsHeader />;

/** Who can take part in the chat of a folder. */
export function PlanParticipants() {
  useScreenHeader(header);
  const { externalChatId } = useRoute<RouteProp<Routes, 'PlanParticipants'>>().params;
  const { data } = useDiscussionsQuery({ variables: { streamChannelIds: [externalChatId] } });
  return (
    <Box flex={1} {...column} paddingHorizontal="m" backgroundColor="white">
      <Text marginVertical="m">Only people from within this folder can participate in this chat.</Text>
      <FlatList
        data={data?.discussions?.[0]?.users ?? []}
        keyExtractor={({ id }) => id}
        renderItem={({ item: { firstName, lastName, avatarUrl } }) => (
          <Box variant="basicRow" columnGap="s" paddingVertical="xs">
            <Avatar variant="xsmall" uri={avatarUrl} name={firstName} />
            <Text flexShrink={1} numberOfLines={1}>
              {`${firstName ?? ''} ${lastName ?? ''}`}
            </Text>
          </Box>
        )}
      />
    </Box>
  );
}
