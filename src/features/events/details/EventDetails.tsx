import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Linking } from 'react-native';
import { GOOGLE_MAPS_URL_FOR_SEARCH } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { getNotifyDescription } from '@/core/texts/formatting';
import { Button } from '@/design/buttons/Button';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { Emoji } from '@/design/text/Emoji';
import { LinkAwareText } from '@/design/text/LinkAwareText';
import { Source } from '@/graphql/operations.generated';
import { translateEventToFormValues } from '../record/eventFormValues';
import type { EventRecord } from '../record/eventRecord';
import { useEvent } from '../record/useEvent';
import { Attendees } from './Attendees';
import { DetailRow } from './DetailRow';
import { Header } from './Header';
import { peopleOfEvent } from './peopleOfEvent';
import { ResponseDetailsSheet } from './ResponseDetailsSheet';
import { Title } from './Title';

/** One event, or one day of a repeating one. */
export function EventDetails() {
  const { eventId, instanceStart, isAllDay } = useRoute<RouteProp<Routes, 'EventDetails'>>().params;
  const address = { eventId, instanceStart, isAllDay };
  const { eventData: event } = useEvent(address);
  const [guestId, setGuestId] = useState<string>();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { bottom } = usePlatformInsets();
  if (!event) return <ActivityIndicator size="large" backgroundColor="white" />;

  const values = translateEventToFormValues(event);
  const isInternal = event.source === Source.internal;
  return (
    <Box flex={1} backgroundColor="white">
      <Header event={event} address={address} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
          <Title
            name={values.name}
            emoji={values.emoji}
            source={event.source}
            times={values.when}
            isRecurring={instanceStart !== undefined}
          />
          <Divider />
          {isInternal && (
            <>
              <Attendees
                event={event}
                onPressResponse={(id) => {
                  setGuestId(id);
                  setIsSheetOpen(true);
                }}
              />
              <Divider />
              <Topic folder={event.createdFrom} />
              <DetailRow icon="Bell" iconSize={18}>
                <Text>{getNotifyDescription({ ...values, startTime: values.when.start ?? new Date() })}</Text>
              </DetailRow>
            </>
          )}
          {values.location && <Location location={values.location} />}
          {values.description.trim() !== '' && (
            <DetailRow icon="AlignLeft" iconSize={16}>
              <LinkAwareText text={values.description} />
            </DetailRow>
          )}
        </SurfaceAwareContainer>
      </ScrollView>
      <ResponseDetailsSheet
        address={address}
        guest={peopleOfEvent(event).find(({ id }) => id === guestId)}
        visible={isSheetOpen}
        onRequestClose={() => setIsSheetOpen(false)}
      />
    </Box>
  );
}

function Topic({ folder }: { folder: EventRecord['createdFrom'] }) {
  if (!folder) return null;
  const { emoji, name } = extractEmojiFromName(folder.name ?? '');
  return (
    <DetailRow Mark={<Emoji variant="default">{emoji}</Emoji>}>
      <Box variant="basicRow" justifyContent="space-between">
        <Text>{name}</Text>
        <Shape variant="circle" size={10} backgroundColor={folder.background || 'almond'} />
      </Box>
    </DetailRow>
  );
}

function Location({ location }: { location: string }) {
  const openMap = () =>
    void Linking.openURL(`${GOOGLE_MAPS_URL_FOR_SEARCH}${encodeURIComponent(location)}`).catch(() =>
      console.error("Don't know how to open this URL"),
    );
  return (
    <DetailRow icon="LocationDot">
      <Button alignItems="flex-start" accessibilityRole="link" onPress={openMap}>
        <Text color="blue" underline>
          {location}
        </Text>
      </Button>
    </DetailRow>
  );
}
