import type { ReactNode } from 'react';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';

export const ACTION_BUTTON_HEIGHT = 40;

interface ActionButtonProps {
  onPress: () => void;
  children: ReactNode;
}

export function ActionButton({ onPress, children }: ActionButtonProps) {
  return (
    <SimpleShadow offset={[0, 1]} distance={4} opacity={0.07} borderRadius="pillButton">
      <Button borderRadius="pillButton" backgroundColor="white" onPress={onPress}>
        <Box variant="basicRow" columnGap="xs" height={ACTION_BUTTON_HEIGHT} paddingHorizontal="s">
          {children}
        </Box>
      </Button>
    </SimpleShadow>
  );
}
