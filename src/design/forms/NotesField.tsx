import { TextField } from '@/design/forms/TextField';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';

interface NotesFieldProps {
  name: string;
  placeholder?: string | undefined;
  minHeight?: number | undefined;
  maxLength?: number | undefined;
}

export function NotesField({
  name,
  placeholder = 'Add details',
  minHeight,
  maxLength = 250,
}: NotesFieldProps) {
  return (
    <Box
      variant="basicRowTopAligned"
      minHeight={minHeight}
      marginTop={minHeight ? 'xs' : undefined}
      columnGap="s"
      paddingHorizontal="xs"
    >
      <Box paddingTop="m">
        <Icon name="AlignLeft" size={14} />
      </Box>
      <Box flex={1}>
        <TextField
          name={name}
          textVariant="default"
          withoutFormatting
          multiline
          scrollEnabled={false}
          clearButtonMode="never"
          placeholder={placeholder}
          maxLength={maxLength}
          paddingVertical="s"
        />
      </Box>
    </Box>
  );
}
