import { useState } from 'react';
import { ScrollView } from 'react-native';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Button } from '@/design/buttons/Button';
import { PillButton } from '@/design/buttons/PillButton';
import { SignUpButton } from '@/design/buttons/SignUpButton';
import { TextButton } from '@/design/buttons/TextButton';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { ScreenTitleText } from '@/design/primitives/ScreenTitleText';
import { Text } from '@/design/primitives/Text';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { CardShadowContainer } from '@/design/shadows/CardShadowContainer';
import { TileShadow } from '@/design/shadows/TileShadow';
import type { ButtonVariant } from '@/design/theme/variants';

const looks: ButtonVariant[] = [
  'primary',
  'primaryBlock',
  'primaryBlockAlmond',
  'flat',
  'lightOutline',
  'lightOutlineBlock',
];

export default function ButtonsPage() {
  const [count, setCount] = useState(0);
  const press = () => setCount((last) => last + 1);
  return (
    <ScrollView>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" gap="s" paddingVertical="l">
        <ScreenTitleText>Buttons</ScreenTitleText>
        <Text testID="count">Pressed {count} times</Text>
        {looks.map((variant) => (
          <Button key={variant} variant={variant} onPress={press}>
            {variant}
          </Button>
        ))}
        <ActionButton variant="primaryAction" label="Save folder" onPress={press} />
        <ActionButton variant="secondaryAction" label="Archive folder" onPress={press} />
        <ActionButton variant="destructiveAction" label="Delete folder" onPress={press} />
        <ActionButton variant="primaryAction" label="Can't be pressed" disabled onPress={press} />
        <Box flexDirection="row" gap="m" alignItems="center">
          <TextButton label="Edit custom color" onPress={press} />
          <TextButton label="Add meal" disabled onPress={press} />
          <BoxShadow outerOffset={[0, 1]} innerOffset={[0, 1]} borderRadius="pillButton">
            <PillButton
              label="Add photo"
              iconName="ImageUpload"
              labelVariant="subtext"
              backgroundColor="white"
              onPress={press}
            />
          </BoxShadow>
        </Box>
        <SignUpButton onPress={press}>
          <Icon name="LoginGoogleLogo" size={20} />
          <Text>Sign in with Google</Text>
        </SignUpButton>
        <CardShadowContainer borderRadius="widget">
          <TouchableRow variant="touchableRow" showChevron onPress={press}>
            <Text>Notifications</Text>
          </TouchableRow>
          <Divider />
          <TouchableRow variant="touchableRow" showLoadingIndicator onPress={press}>
            <Text>Calendars</Text>
          </TouchableRow>
        </CardShadowContainer>
        <TileShadow>
          <Button
            isContainer
            accessibilityLabel="Tile"
            backgroundColor="blueGrey"
            borderRadius="folder"
            padding="l"
            onPress={press}
          >
            <Box flexDirection="row" justifyContent="space-between">
              <Text fontWeight="bold">A tile that holds a button</Text>
              <TextButton label="Undo" onPress={() => setCount(0)} />
            </Box>
          </Button>
        </TileShadow>
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
