import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { BackButton } from '@/design/headers/BackButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { useDiscussionsQuery } from '@/graphql/operations.generated';

interface PlanDiscussionHeaderProps {
  externalChatId: string;
  /** What is talked about. */
  record: { emoji?: string | null | undefined; name?: string | null | undefined } | undefined;
}

/** Says in which folder, and about what, people talk; it leads to those who can. */
export function PlanDiscussionHeader({ externalChatId, record }: PlanDiscussionHeaderProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { data } = useDiscussionsQuery({ variables: { streamChannelIds: [externalChatId] } });
  const folder = data?.discussions?.[0];
  const count = folder?.users?.length ?? 0;
  const line = { variant: 'metadata-m', fontWeight: 'medium', numberOfLines: 1 } as const;
  return (
    <ScreenHeader
      variant="centeredTitle"
      titleWidthRatio={3}
      LeftAlignedComponent={<BackButton useGoBack />}
      TitleComponent={
        <Box role="heading" alignItems="center" maxWidth="100%">
          <Text {...line}>{folder && `In: ${folder.name}`}</Text>
          <Box variant="basicRow" columnGap="xxs" maxWidth="100%">
            <Icon name="ArrowTurnDownRight" size={14} />
            <Text {...line} flexShrink={1}>
              {record?.emoji ? <Emoji {...line}>{`${record.emoji} `}</Emoji> : null}
              {record?.name}
            </Text>
          </Box>
        </Box>
      }
      RightAlignedComponent={
        <Button
          variant="flatBlock"
          marginHorizontal="none"
          paddingHorizontal="none"
          accessibilityLabel={`Folder Participants, ${count}`}
          onPress={() => navigation.navigate('PlanParticipants', { externalChatId })}
        >
          <Box variant="basicRow" columnGap="xxs">
            <Icon name="TwoUsers" size={28} />
            <Text>{count}</Text>
          </Box>
        </Button>
      }
    />
  );
}
