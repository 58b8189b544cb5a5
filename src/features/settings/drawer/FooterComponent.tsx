import { APP_VERSION } from '@/app/config/buildConfig';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

export const FooterComponent = () => (
  <Box alignItems="center" marginTop="xxxl" rowGap="xs">
    <Icon name="TarvoLogo" width={120} height={27} />
    <Text variant="metadata-s" fontWeight="medium">
      Version {APP_VERSION}
    </Text>
  </Box>
);
