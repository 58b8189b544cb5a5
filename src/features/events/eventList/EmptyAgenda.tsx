import { pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const PICTURE = { width: 283, height: 151 };

export const EmptyAgenda = () => (
  <Box alignItems="center" padding="xl" rowGap="s">
    <Text variant="display-s" fontWeight="medium">
      This list is empty
    </Text>
    <Text textAlign="center">Once you add items tap them to edit the title or add extra details.</Text>
    <Image source={pictures['empty-states/events']} style={PICTURE} />
  </Box>
);
