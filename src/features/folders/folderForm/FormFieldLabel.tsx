import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface FormFieldLabelProps extends BoxProps {
  label: string;
  subText: string;
}

export const FormFieldLabel = ({ label, subText, ...props }: FormFieldLabelProps) => (
  <Box {...props}>
    <Text fontWeight="bold">{label}</Text>
    <Text variant="subtext">{subText}</Text>
  </Box>
);
