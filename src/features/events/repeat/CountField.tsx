import { useController } from 'react-hook-form';
import { TextField } from '@/design/forms/TextField';
import { Box } from '@/design/primitives/Box';

interface CountFieldProps {
  name: 'interval' | 'endingOnValue';
  label: string;
  maxWidth?: number;
}

/** A number from 1 on, of up to three digits. */
export function CountField({ name, label, maxWidth = 40 }: CountFieldProps) {
  const { field } = useController({ name });
  const { length } = String(field.value ?? '');
  return (
    <Box width={maxWidth} backgroundColor="white" borderRadius="textInput">
      <TextField
        name={name}
        type="number"
        textVariant="default"
        textAlign="center"
        maxLength={3}
        withoutFormatting
        clearButtonMode="never"
        selection={{ start: length, end: length }}
        accessibilityLabel={label}
        onChangeText={(text) => {
          if (text === '0') field.onChange('1');
        }}
      />
    </Box>
  );
}
