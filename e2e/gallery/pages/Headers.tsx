import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { reactiveOptionMenuVisible } from '@/app/state/reactiveVariables';
import { Button } from '@/shared/components/buttons/Button';
import { Form } from '@/shared/components/forms/Form';
import { useExitDirtyForm } from '@/shared/components/forms/useExitDirtyForm';
import { BackButton } from '@/shared/components/headers/BackButton';
import { BackTextButton } from '@/shared/components/headers/BackTextButton';
import { CloseButton } from '@/shared/components/headers/CloseButton';
import { CloseKeyboardButton } from '@/shared/components/headers/CloseKeyboardButton';
import { CloseTextButton } from '@/shared/components/headers/CloseTextButton';
import { EllipsisButton } from '@/shared/components/headers/EllipsisButton';
import { HeaderFormButtons } from '@/shared/components/headers/HeaderFormButtons';
import { IconButton } from '@/shared/components/headers/IconButton';
import { PillButtonWithOpacity } from '@/shared/components/headers/PillButtonWithOpacity';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { ToolHeader } from '@/shared/components/headers/ToolHeader';
import { useDefaultScreenOptions } from '@/shared/components/navigation/screenOptions';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import { SheetHost } from '@/shared/components/sheets/SheetHost';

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
      <SheetHost>
        <NavigationContainer documentTitle={{ enabled: false }}>
          <Stack.Navigator screenOptions={options}>
            <Stack.Screen name="Home" component={Home} options={{ headerShown: false }} />
            <Stack.Screen name="Form" component={FormScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </SheetHost>
    </ApolloProvider>
  );
}
