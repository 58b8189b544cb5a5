import { useFormState } from 'react-hook-form';
import { TextField } from '@/design/forms/TextField';
import { Text } from '@/design/primitives/Text';
import type { ProfileSetupValues } from './profileSetupValues';

interface NameFieldProps {
  name: 'firstName' | 'lastName';
  label: string;
  onChangeText: () => void;
}

export function NameField({ name, label, onChangeText }: NameFieldProps) {
  const { errors, touchedFields, isSubmitted } = useFormState<ProfileSetupValues>({ name });
  // An empty field has no text that could turn red.
  const isWrong = errors[name] !== undefined && (touchedFields[name] || isSubmitted);
  return (
    <>
      <Text fontWeight="medium" marginTop="m" marginBottom="xxs" color={isWrong ? 'destructive' : 'primary'}>
        {label}
      </Text>
      <TextField
        name={name}
        variant="framed"
        frameProps={isWrong ? { borderColor: 'destructive' } : undefined}
        textVariant="default"
        withoutFormatting
        paddingVertical="s"
        paddingHorizontal="s"
        accessibilityLabel={`${label} field`}
        autoCapitalize="words"
        returnKeyType="done"
        onChangeText={onChangeText}
      />
    </>
  );
}
