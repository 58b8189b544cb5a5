import { ActionButton } from '@/design/buttons/ActionButton';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface LoadFailedProps {
  text: string;
  onTryAgain: () => void;
}

export const LoadFailed = ({ text, onTryAgain }: LoadFailedProps) => (
  <Box variant="centered" padding="xl" backgroundColor="white">
    <Text textAlign="center">{text}</Text>
    <ActionButton variant="secondaryAction" label="Try again" marginTop="m" onPress={onTryAgain} />
  </Box>
);
