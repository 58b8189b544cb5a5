import type { ReactElement } from 'react';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';

interface OnboardingScreenLayoutProps {
  TitleComponent?: ReactElement;
  CenterAlignedComponent?: ReactElement;
  FooterComponent?: ReactElement;
}

/** The page of every onboarding step and of the welcome screen. */
export function OnboardingScreenLayout({
  TitleComponent,
  CenterAlignedComponent,
  FooterComponent,
}: OnboardingScreenLayoutProps) {
  const { bottom } = usePlatformInsets();
  return (
    <Box flex={1} backgroundColor="white">
      <ScreenHeader
        variant="centeredTitle"
        TitleComponent={<Icon name="TarvoLogo" width={103} height={23} />}
      />
      {TitleComponent}
      <Box flex={1}>{CenterAlignedComponent}</Box>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" style={{ paddingBottom: bottom }}>
        {FooterComponent}
      </SurfaceAwareContainer>
    </Box>
  );
}
