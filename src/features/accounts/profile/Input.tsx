import { TextField, type TextFieldProps } from '@/design/forms/TextField';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

type Field = Pick<TextFieldProps, 'name' | 'type' | 'placeholder' | 'autoCapitalize'>;

const FramedField = (props: Field & { label: string }) => (
  <TextField
    variant="framed"
    textVariant="default"
    withoutFormatting
    fullWidth
    paddingVertical="s"
    paddingHorizontal="s"
    accessibilityLabel={props.label}
    {...props}
  />
);

const Label = ({ children }: { children: string }) => (
  <Text variant="subtext" fontWeight="bold" marginLeft="xxs" marginBottom="xxs">
    {children}
  </Text>
);

export const Input = ({
  label,
  name,
  type,
  placeholder,
  autoCapitalize,
  ...layout
}: Field & BoxProps & { label: string }) => (
  <Box {...layout}>
    <Label>{label}</Label>
    <FramedField {...{ label, name, type, placeholder, autoCapitalize }} />
  </Box>
);

interface PasswordInputProps extends BoxProps {
  label: string;
  name: string;
  /** The field in which it is typed once more. */
  confirmName: string;
  placeholder?: string;
  confirmPlaceholder?: string;
}

export const PasswordInput = ({
  label,
  name,
  confirmName,
  placeholder = 'Password',
  confirmPlaceholder = 'Confirm password',
  ...layout
}: PasswordInputProps) => (
  <Box rowGap="xs" {...layout}>
    <Label>{label}</Label>
    <FramedField type="password" name={name} label={placeholder} placeholder={placeholder} />
    <FramedField
      type="password"
      name={confirmName}
      label={confirmPlaceholder}
      placeholder={confirmPlaceholder}
    />
  </Box>
);
