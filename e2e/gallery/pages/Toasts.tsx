import { useState } from 'react';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { NotificationContextProvider, useNotificationContext } from '@/design/toasts/NotificationContext';
import { AppFrame } from '../AppFrame';

function Toasts() {
  const { notify, clearAll } = useNotificationContext();
  const [done, setDone] = useState('');
  return (
    <Box flex={1} padding="xl" gap="s">
      <Text>{`Done:${done}`}</Text>
      <ActionButton
        variant="primaryAction"
        label="Complete"
        onPress={() =>
          notify({
            icon: 'CheckCircleFilled',
            iconColor: 'white',
            textColor: 'white',
            title: 'Marked complete:',
            description: 'Buy milk',
            reactionButtonLabel: 'Undo',
            reaction: () => setDone((old) => `${old} undone`),
          })
        }
      />
      <ActionButton
        variant="primaryAction"
        label="Two"
        onPress={() => {
          notify({
            icon: 'BottomNavCalendar',
            iconColor: 'white',
            textColor: 'white',
            title: 'Event was added',
            description: (
              <Text variant="microtext" color="white" underline>
                View calendar
              </Text>
            ),
            shouldPersist: true,
            onPress: () => {
              clearAll();
              setDone((old) => `${old} viewed`);
            },
          });
          notify({
            icon: 'Exclamation',
            iconColor: 'white',
            textColor: 'white',
            backgroundColor: 'red',
            title: 'Error',
            description: 'Invite link is not valid.',
            numberOfLines: 10,
          });
        }}
      />
      <Box flex={1} />
      <ActionButton
        variant="secondaryAction"
        label="Behind"
        onPress={() => setDone((old) => `${old} behind`)}
      />
    </Box>
  );
}

export default function ToastsPage() {
  return (
    <AppFrame>
      <NotificationContextProvider>
        <Toasts />
      </NotificationContextProvider>
    </AppFrame>
  );
}
