import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { Form } from '@/design/forms/Form';
import { useExitDirtyForm } from '@/design/forms/useExitDirtyForm';
import { BackButton } from '@/design/headers/BackButton';
import { BackTextButton } from '@/design/headers/BackTextButton';
import { CloseButton } from '@/design/headers/CloseButton';
import { CloseKeyboardButton } from '@/design/headers/CloseKeyboardButton';
import { CloseTextButton } from '@/design/headers/CloseTextButton';
import { EllipsisButton } from '@/design/headers/EllipsisButton';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { IconButton } from '@/design/headers/IconButton';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useDefaultScreenOptions } from '@/design/navigation/screenOptions';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const Stack = createNativeStackNavigator<{ Home: undefined; Form: undefined }>();

function Home() {
  const navigation = useNavigation<{ navigate(name: string): void }>();
  return (
    <Box flex={1} backgroundColor="whiteDarker" gap="s">
      <ScreenHeader
        variant="centeredTitle"
        titleWidthRatio={2}
        LeftAlignedComponent={<BackButton useGoBack />}
        TitleComponent={<TitleText emoji="🌮" title="Dinner" />}
        RightAlignedComponent={<TextButton label="Options" />}
      />
      <ScreenHeader
        variant="centeredTitle"
        titleWidthRatio={2}
        LeftAlignedComponent={<CloseButton useGoBack />}
        TitleComponent={<TitleText title="A very long title of a list that can't fit" />}
        RightAlignedComponent={<EllipsisButton />}
      />
      <ScreenHeader
        variant="modalCenteredTitle"
        LeftAlignedComponent={<CloseTextButton />}
        TitleComponent={<TitleText title="Modal" />}
        RightAlignedComponent={<CloseKeyboardButton />}
      />
      <ScreenHeader
        backgroundColor="blueGrey"
        LeftAlignedComponent={<BackTextButton label="Holidays in Denmark" />}
        RightAlignedComponent={
          <Box flexDirection="row" gap="xs">
            <IconButton icon="Search" accessibilityLabel="Search" backgroundColor="white" />
            <PillButtonWithOpacity
              icon="Star"
              label="Photos"
              backgroundColor="softBlack"
              backgroundOpacity={0.15}
            />
          </Box>
        }
      />
      <ToolHeader name="Groceries" toolType="ShoppingList" onPressOptions={() => {}} />
      <ToolHeader name="Untitled" toolType="Note" />
      <Button variant="primaryBlock" onPress={() => reactiveOptionMenuVisible(!reactiveOptionMenuVisible())}>
        Dim the modal header
      </Button>
      <Button variant="primaryBlock" onPress={() => navigation.navigate('Form')}>
        Open a form
      </Button>
    </Box>
  );
}

function FormScreen() {
  const form = useForm({ defaultValues: { name: '' } });
  const [log, setLog] = useState('');
  const { ConfirmAction, showConfirmAction } = useExitDirtyForm();
  const say = (text: string) => setLog((last) => `${last} ${text}`);
  return (
    <Form form={form} onSubmit={() => say('saved')}>
      <HeaderFormButtons title="New folder" onLeaveDirtyForm={() => showConfirmAction()} />
      <Button
        variant="primaryBlock"
        onPress={() => form.setValue('name', 'Parkers', { shouldDirty: true, shouldValidate: true })}
      >
        Change the name
      </Button>
      <Text testID="log">{log}</Text>
      <ConfirmAction />
    </Form>
  );
}

const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.empty() });

export default function HeadersPage() {
  const options = useDefaultScreenOptions();
  return (
    <ApolloProvider client={client}>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={options}>
          <Stack.Screen name="Home" component={Home} options={{ headerShown: false }} />
          <Stack.Screen name="Form" component={FormScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApolloProvider>
  );
}
