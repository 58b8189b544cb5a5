import { useState } from 'react';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { colorWithOpacity } from '../theme/colorMaths';

/** Why a form could not be submitted. Once dismissed it stays away. */
export function FormError({ message }: { message?: string | undefined }) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (!message || isDismissed) return null;
  return (
    <Box
      role="alert"
      variant="formErrorContainer"
      margin="l"
      style={{ backgroundColor: colorWithOpacity({ color: 'red', opacity: 0.3 }) }}
    >
      <Box flexDirection="row" alignItems="center" paddingHorizontal="s" paddingVertical="xs">
        <Box flex={1} paddingRight="m">
          <Text variant="metadata-s">{message}</Text>
        </Box>
        <Button accessibilityLabel="Dismiss" hitSlop={16} onPress={() => setIsDismissed(true)}>
          <Icon name="XClose" size={12} />
        </Button>
      </Box>
    </Box>
  );
}
