import type { ReactNode } from 'react';
import { Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { Box } from '@/design/primitives/Box';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Text } from '@/design/primitives/Text';
import { ModalLayer } from '@/platform/layers/ModalLayer';

interface LogoScreenProps {
  title: string;
  description: string;
  /** Buttons at the bottom. */
  children: ReactNode;
}

/** Lies over the app while there is nothing to be done in it. Whatever somebody was doing goes on beneath. */
export function LogoScreen({ title, description, children }: LogoScreenProps) {
  useHandleEscapeKey(() => {}, true);
  return (
    <ModalLayer label={title}>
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
    </ModalLayer>
  );
}
