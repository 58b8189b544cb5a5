import type { ReactNode } from 'react';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';

export function FormSection({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <Box borderRadius="widget" borderWidth={1} borderColor="greyLightest" overflow="hidden">
      <Box
        backgroundColor="whiteDarker"
        paddingVertical="s"
        borderTopLeftRadius="widget"
        borderTopRightRadius="widget"
        alignItems="center"
      >
        <Text role="heading" fontWeight="medium" textAlign="center">
          {title}
        </Text>
      </Box>
      <Box padding="l">{children}</Box>
    </Box>
  );
}
