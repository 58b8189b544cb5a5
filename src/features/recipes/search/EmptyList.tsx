import { pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const PICTURE_SIZE = { width: 273, height: 98 };

export const EmptyList = ({ title, description }: { title: string; description: string }) => (
  <Box alignItems="center" padding="xl" rowGap="m">
    <Text variant="display-m">{title}</Text>
    <Text color="greyDarkest" textAlign="center">
      {description}
    </Text>
    <Image source={pictures['empty-states/recipe-search-results']} contentFit="cover" style={PICTURE_SIZE} />
  </Box>
);
