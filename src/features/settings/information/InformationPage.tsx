import type { ReactNode } from 'react';
import type { ImageInput } from '@/design/images/imageSource';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { ColorName } from '@/design/theme/styleInputs';
import { spacing } from '@/design/theme/tokens';
import { StaticHeroImage } from './StaticHeroImage';

interface InformationPageProps {
  picture: ImageInput;
  kicker: string;
  kickerColor: ColorName;
  headline: string;
  children?: ReactNode;
}

/** A page of text below a large picture. */
export const InformationPage = ({
  picture,
  kicker,
  kickerColor,
  headline,
  children,
}: InformationPageProps) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: spacing.xxxl }}>
    <StaticHeroImage source={picture} />
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center">
      <Text variant="subtext" fontWeight="bold" color={kickerColor} marginBottom="s">
        {kicker}
      </Text>
      <Text role="heading" variant="headline-l" fontWeight="bold" marginBottom="s">
        {headline}
      </Text>
      {children}
    </SurfaceAwareContainer>
  </ScrollView>
);
