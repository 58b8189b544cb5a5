import { Keyboard } from 'react-native';
import { TextField } from '@/design/forms/TextField';
import { Box } from '@/design/primitives/Box';

export function Name({ autofocus = false }: { autofocus?: boolean | undefined }) {
  return (
    <Box paddingHorizontal="m" paddingVertical="xl">
      <TextField
        name="name"
        accessibilityLabel="Name"
        textVariant="display-xl"
        fontWeight="medium"
        placeholder="Enter A Title Here"
        withoutFormatting
        multiline
        rows={2}
        scrollEnabled={false}
        submitBehavior="blurAndSubmit"
        blurOnSubmit
        // Without it a browser puts a line feed into the name.
        onSubmitEditing={Keyboard.dismiss}
        clearButtonMode="never"
        autoFocus={autofocus}
      />
    </Box>
  );
}
