import { Image } from '@/design/images/Image';
import type { ImageInput } from '@/design/images/imageSource';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Box } from '@/design/primitives/Box';
import { Text, type TextProps } from '@/design/primitives/Text';

interface OnboardingDescriptiveImageProps {
  title: string;
  subtitle?: string;
  description: string;
  image: ImageInput;
}

const PICTURE = { width: 250, height: 250 };

export const OnboardingScreenTitle = ({ title, ...style }: { title: string } & TextProps) => (
  <Text variant="headline-m" fontWeight="bold" textAlign="center" paddingHorizontal="xxxl" {...style}>
    {title}
  </Text>
);

export const OnboardingScreenSubTitle = ({ title, ...style }: { title: string } & TextProps) => (
  <Text fontWeight="bold" textAlign="center" color="ctaPrimaryText" marginBottom="xxs" {...style}>
    {title}
  </Text>
);

export function OnboardingDescriptiveImage({
  title,
  subtitle,
  description,
  image,
}: OnboardingDescriptiveImageProps) {
  const { width } = useWindowDimensions();
  return (
    <Box width={width} alignItems="center">
      {subtitle && <OnboardingScreenSubTitle title={subtitle} />}
      <OnboardingScreenTitle title={title} marginBottom="xl" />
      <Image source={image} style={PICTURE} contentFit="contain" />
      <Text textAlign="center" marginTop="xl" marginHorizontal="xxxl">
        {description}
      </Text>
    </Box>
  );
}
