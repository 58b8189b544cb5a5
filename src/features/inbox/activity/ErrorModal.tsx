import { useReactiveVar } from '@apollo/client/react';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { addListener, emitEvent } from '@/core/state/eventBus';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BottomSheet } from '@/design/sheets/BottomSheet';

const EVENT = 'setActivityFeedError';
const UNCONFIRMED = 'Email needs to be confirmed before accepting invites to folders.';

const hide = () => emitEvent(EVENT);

/** Says what went wrong with something that the feed offers. */
export function ErrorModal() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const [message, setMessage] = useState<string>();
  const email = useReactiveVar(reactiveCurrentUser)?.email;
  useEffect(() => addListener(EVENT, setMessage), []);
  const isUnconfirmed = message === UNCONFIRMED;
  return (
    <BottomSheet visible={Boolean(message)} height="25%" onRequestClose={hide}>
      <Box padding="l">
        <Text textAlign="center">
          {isUnconfirmed ? 'Confirm your email before joining this folder. ' : message}
          {isUnconfirmed && email && <Text fontWeight="bold">{email}</Text>}
        </Text>
        {isUnconfirmed && (
          <Button
            variant="outlineBlock"
            borderColor="grey"
            marginVertical="m"
            onPress={() => {
              hide();
              navigation.navigate('ConfirmUserAccount');
            }}
          >
            Confirm email now
          </Button>
        )}
      </Box>
    </BottomSheet>
  );
}
