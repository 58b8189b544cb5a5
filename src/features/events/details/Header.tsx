import { Linking } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { openRoute } from '@/core/navigation/navigationRef';
import { isWebAddress } from '@/core/texts/validation';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { useGoBack } from '@/design/headers/useGoBack';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import {
  calculateTextColorFromBaseHexColor,
  colorWithOpacity,
  hexColorFromThemeColor,
  textColorProp,
} from '@/design/theme/colorMaths';
import { useGoToFolder } from '@/features/folders/create/useGoToFolder';
import { Source } from '@/graphql/operations.generated';
import type { EventRecord } from '../record/eventRecord';
import type { EventAddress } from '../record/useEvent';

const BUTTON_HEIGHT = 40;

interface HeaderProps {
  event: EventRecord;
  address: EventAddress;
}

/** Closes an event's details, or leads to where the event can be changed. */
export function Header({ event, address }: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const gutter = useSurfaceAwareGutters();
  const goBack = useGoBack();
  const background = hexColorFromThemeColor(event.background || 'almond');
  const color = calculateTextColorFromBaseHexColor(background);
  const { currentUser } = useCurrentUser();

  const calendarId = event.internalGoogleCalendarId;
  const isConnected = currentUser?.googleAccounts?.some(({ internalGoogleCalendars }) =>
    internalGoogleCalendars?.some(({ id }) => id === String(calendarId)),
  );
  const isGoogle = event.source === Source.google;
  const externalUrl = event.externalUrl ?? event.userFamilyDuty?.externalUrl ?? '';
  const edit = () => {
    goBack();
    openRoute('EventForm', { screen: 'EditEvent', params: address });
  };
  const goToFolder = useGoToFolder();
  const chatId = event.createdFrom?.chatEnabled ? event.createdFrom.externalChatId : undefined;
  const openChat = (externalChatId: string) =>
    goToFolder(externalChatId, [
      { name: 'Discussion', params: { externalChatId, screen: 'ChatNavigator', params: { externalChatId } } },
    ]);
  const openOutside = () => void Linking.openURL(externalUrl).catch(() => {});
  const owner = event.internalGoogleCalendar?.googleAccount?.user;

  return (
    <Box style={{ backgroundColor: background, paddingTop: top }}>
      <Box variant="basicRow" justifyContent="space-between" paddingHorizontal={gutter} paddingVertical="s">
        <HeaderButton label="Close" onPress={goBack}>
          <Icon name="XClose" size={28} color={color} />
        </HeaderButton>
        <Box variant="basicRow" columnGap="xs">
          {event.source === Source.internal && (
            <HeaderButton onPress={edit}>
              <Text fontWeight="medium" {...textColorProp(color)}>
                Edit
              </Text>
            </HeaderButton>
          )}
          {isGoogle && isConnected && isWebAddress(externalUrl) && (
            <HeaderButton onPress={openOutside}>
              <Text fontWeight="medium" {...textColorProp(color)}>
                Edit
              </Text>
            </HeaderButton>
          )}
          {isGoogle && !isConnected && (
            <Box variant="basicRow" columnGap="xs">
              <Avatar variant="xxsmall" uri={owner?.avatarUrl} name={owner?.firstName} />
              <Text {...textColorProp(color)}>Shared</Text>
            </Box>
          )}
          {!isGoogle && chatId && (
            <HeaderButton label="Chat" onPress={() => openChat(chatId)}>
              <Icon name="ChatBubbleOutline" size={18} color={color} />
            </HeaderButton>
          )}
        </Box>
      </Box>
    </Box>
  );
}

interface HeaderButtonProps {
  label?: string;
  onPress: () => void;
  children: React.ReactNode;
}

const HeaderButton = ({ label, onPress, children }: HeaderButtonProps) => (
  <Button
    accessibilityLabel={label}
    height={BUTTON_HEIGHT}
    minWidth={BUTTON_HEIGHT}
    paddingHorizontal={label ? undefined : 'm'}
    borderRadius="pillButton"
    style={{ backgroundColor: colorWithOpacity({ color: 'white', opacity: 0.5 }) }}
    onPress={onPress}
  >
    {children}
  </Button>
);
