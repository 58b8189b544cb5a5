import { useState } from 'react';
import { ScrollView } from 'react-native';
import { ActionButton } from '@/shared/components/buttons/ActionButton';
import { Button } from '@/shared/components/buttons/Button';
import { PillButton } from '@/shared/components/buttons/PillButton';
import { SignUpButton } from '@/shared/components/buttons/SignUpButton';
import { TextButton } from '@/shared/components/buttons/TextButton';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { Icon } from '@/shared/components/icons/Icon';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { Divider } from '@/shared/components/primitives/Divider';
import { ScreenTitleText } from '@/shared/components/primitives/ScreenTitleText';
import { Text } from '@/shared/components/primitives/Text';
import { BoxShadow } from '@/shared/components/shadows/BoxShadow';
import { CardShadowContainer } from '@/shared/components/shadows/CardShadowContainer';
import { TileShadow } from '@/shared/components/shadows/TileShadow';
import type { ButtonVariant } from '@/shared/components/theme/variants';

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
