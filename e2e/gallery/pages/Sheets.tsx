import { useReactiveVar } from '@apollo/client/react';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BottomSheet } from '@/design/sheets/BottomSheet';
import { useBottomSheet } from '@/design/sheets/useBottomSheet';
import { AppFrame } from '../AppFrame';

function Sheets() {
  const [closed, setClosed] = useState(0);
  const [details, setDetails] = useState(false);
  const [name, setName] = useState('');
  const dimmed = useReactiveVar(reactiveOptionMenuVisible);
  const [Presented, showPresented, hidePresented] = useBottomSheet();
  const [InScreen, showInScreen, hideInScreen] = useBottomSheet('modal');
  const [Locked, showLocked, hideLocked] = useBottomSheet('modal-no-header');
  const count = () => setClosed((old) => old + 1);
  return (
    <>
      <Box padding="xl" gap="s">
        <Text>{`closed ${closed}, header ${dimmed ? 'dimmed' : 'bright'}, name ${name}`}</Text>
        <ActionButton variant="primaryAction" label="Presented" onPress={showPresented} />
        <ActionButton variant="primaryAction" label="In screen" onPress={showInScreen} />
        <ActionButton variant="primaryAction" label="Locked" onPress={showLocked} />
        <ActionButton variant="primaryAction" label="Details" onPress={() => setDetails(true)} />
        <ActionButton
          variant="secondaryAction"
          label="Hide all"
          onPress={() => {
            hidePresented();
            hideInScreen();
            hideLocked();
          }}
        />
      </Box>
      <BottomSheet visible={details} height="25%" showIndicator onRequestClose={() => setDetails(false)}>
        <Text padding="m">Something went wrong</Text>
      </BottomSheet>
      <Presented snapPoints={[225]} showHandle showBackdrop onRequestClose={count}>
        <Box padding="m" gap="m">
          <Text>Above every screen</Text>
          <TextInput
            accessibilityLabel="Name"
            value={name}
            onChangeText={setName}
            style={{ borderWidth: 1, padding: 8 }}
          />
          <ActionButton variant="primaryAction" label="Done" onPress={hidePresented} />
        </Box>
      </Presented>
      <InScreen snapPoints={['50%']} showHandle showBackdrop onRequestClose={count}>
        <Text padding="m">Inside the screen</Text>
      </InScreen>
      <Locked snapPoints={['40%']} showBackdrop preventCloseOnTapOutside onRequestClose={count}>
        <Text padding="m">Importing recipe...</Text>
      </Locked>
    </>
  );
}

export default function SheetsPage() {
  return (
    <AppFrame>
      <Sheets />
    </AppFrame>
  );
}
