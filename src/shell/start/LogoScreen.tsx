import type { ReactNode } from 'react';
import { Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Text } from '@/design/primitives/Text';

interface LogoScreenProps {
  title: string;
  description: string;
  /** Buttons at the bottom. */
  children: ReactNode;
}

/** Takes the place of the app while there is nothing to show. */
export const LogoScreen = ({ title, description, children }: LogoScreenProps) => (
  <SafeAreaView flex={1} backgroundColor="almond">
    <Box flex={1} padding="m" {...column}>
      <Box flex={1} justifyContent="center" alignItems="center">
        <Icon name="TarvoLogoNoText" size={100} />
        <Text variant="display-l" textAlign="center" marginVertical="m">
          {title}
        </Text>
        <Text textAlign="center">{description}</Text>
      </Box>
      {children}
    </Box>
  </SafeAreaView>
);
