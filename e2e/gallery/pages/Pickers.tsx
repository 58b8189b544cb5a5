import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useForm, useWatch } from 'react-hook-form';
import { Form } from '@/design/forms/Form';
import { ColorPickerField } from '@/design/pickers/ColorPickerField';
import { CustomColorPicker } from '@/design/pickers/CustomColorPicker';
import { EmojiField } from '@/design/pickers/EmojiField';
import { EmojiPicker } from '@/design/pickers/EmojiPicker';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { AppFrame } from '../AppFrame';

const Stack = createNativeStackNavigator();

function Values() {
  return <Text>{`Values: ${JSON.stringify(useWatch())}`}</Text>;
}

function FolderForm() {
  const form = useForm({ defaultValues: { emoji: ' ', other: '', background: '#B8DEE5' } });
  return (
    <Form form={form}>
      <Box flex={1} backgroundColor="white" padding="m" gap="m" alignItems="stretch">
        <Values />
        <Box variant="basicRow" gap="xl">
          <EmojiField name="emoji" />
          <EmojiField name="other" />
        </Box>
        <ColorPickerField
          name="background"
          defaultColor="#B8DEE5"
          onReset={() => form.setValue('background', '#B8DEE5')}
        />
      </Box>
    </Form>
  );
}

const EmojiScreen = () => <EmojiPicker showSearch />;

export default function PickersPage() {
  return (
    <AppFrame>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator>
          <Stack.Screen name="FolderForm" component={FolderForm} />
          <Stack.Screen name="EmojiPicker" component={EmojiScreen} />
          <Stack.Screen name="CustomColorPicker" component={CustomColorPicker} />
        </Stack.Navigator>
      </NavigationContainer>
    </AppFrame>
  );
}
