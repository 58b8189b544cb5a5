import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { openRoute } from '@/core/navigation/navigationRef';
import type { NestedScreen } from '@/core/navigation/routes';
import { registerForPushNotificationsAsync } from '@/core/reminders/pushRegistration';
import { sayIfNothingRings } from '@/core/reminders/sayIfNothingRings';
import { removeCalendarSuggestionKey, useReactiveSettings } from '@/core/state/settings';
import { Button } from '@/design/buttons/Button';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Emoji } from '@/design/text/Emoji';
import { translateColorValues } from '@/design/theme/colorMaths';
import { IconContainer } from '../IconContainer';
import { RowName } from './RowName';

interface Suggestion {
  emoji: string;
  label: string;
  opens?: { route: 'SettingsStack' | 'CalendarSettingsStack'; place: NestedScreen };
}

const SUGGESTIONS: Record<string, Suggestion> = {
  'connect-calendar': {
    emoji: '🔁',
    label: 'Sync your personal calendar',
    opens: { route: 'CalendarSettingsStack', place: { screen: 'Calendars' } },
  },
  'add-family': {
    emoji: '🏡',
    label: 'Add your family to Tarvo',
    opens: { route: 'SettingsStack', place: { screen: 'AddFamily' } },
  },
  'allow-notifications': { emoji: '🔔', label: 'Turn on notifications' },
};

/** Which of the suggestions lead somewhere. */
export function useReachableSuggestions(): (key: string) => boolean {
  const canOpen = useCanOpen();
  return (key) => {
    const suggestion = SUGGESTIONS[key];
    return Boolean(suggestion && (!suggestion.opens || canOpen(suggestion.opens.route)));
  };
}

async function allowNotifications(key: string): Promise<void> {
  if (!sayIfNothingRings()) await registerForPushNotificationsAsync().catch(() => {});
  removeCalendarSuggestionKey(key);
}

export function CalendarSuggestionItem({ item: { key } }: { item: { key: string } }) {
  const { softEventColors } = useReactiveSettings('calendar');
  const suggestion = SUGGESTIONS[key];
  if (!suggestion) return null;
  const { emoji, label, opens } = suggestion;
  const [, backgroundColor, , color] = translateColorValues('almond', !softEventColors);
  return (
    <Box variant="basicRow" flex={1} style={{ backgroundColor }}>
      <TouchableRow
        variant="touchableCalendarHeaderRow"
        flex={1}
        height="100%"
        onPress={() => (opens ? openRoute(opens.route, opens.place) : allowNotifications(key))}
      >
        <IconContainer>
          <Emoji variant="microtext">{emoji}</Emoji>
        </IconContainer>
        <RowName marginLeft="xxs" hexColor={color} name={label} />
      </TouchableRow>
      <Button
        accessibilityLabel="Dismiss"
        height="100%"
        justifyContent="center"
        paddingHorizontal="xs"
        onPress={() => removeCalendarSuggestionKey(key)}
      >
        <Icon name="XCloseBold" size={12} color={color} />
      </Button>
    </Box>
  );
}
