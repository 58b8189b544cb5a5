import { APP_VERSION } from '@/core/config/buildConfig';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export const FooterComponent = () => (
  <Box alignItems="center" marginTop="xxxl" rowGap="xs">
    <Icon name="TarvoLogo" width={120} height={27} />
    <Text variant="metadata-s" fontWeight="medium">
      Version {APP_VERSION}
    </Text>
  </Box>
);
