import type { ReactNode } from 'react';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { CalendarIntegration } from '../providers';

interface ConnectedAccountProps {
  integration: CalendarIntegration;
  accountName: string | null | undefined;
  onPress: () => void;
}

const Group = ({ children }: { children: ReactNode }) => (
  <Box borderWidth={1} borderColor="whiteDarkest" borderRadius="formFieldGroup" overflow="hidden">
    {children}
  </Box>
);

/** Whose calendars are connected, and the way to choose among them. */
export const ConnectedAccount = ({ integration, accountName, onPress }: ConnectedAccountProps) => (
  <SurfaceAwareContainer paddingTop="s">
    <Group>
      <Box variant="basicRow" columnGap="s" padding="s">
        <Icon name={integration.image} size={40} />
        <Box flex={1}>
          <Text fontWeight="medium" color="green">
            Connected
          </Text>
          <Text numberOfLines={1}>{accountName}</Text>
        </Box>
      </Box>
      <Box borderTopWidth={1} borderColor="whiteDarkest">
        <TouchableRow showChevron padding="s" onPress={onPress}>
          <Text flex={1}>Edit visible {integration.shortName} calendars</Text>
        </TouchableRow>
      </Box>
    </Group>
  </SurfaceAwareContainer>
);

export const ConnectOffer = ({ integration, onPress }: Omit<ConnectedAccountProps, 'accountName'>) => (
  <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m" rowGap="s">
    <Text color="red">You do not have a connected {integration.shortName} account</Text>
    <Group>
      <TouchableRow columnGap="s" padding="s" onPress={onPress}>
        <Icon name={integration.image} size={40} />
        <Text flex={1}>Connect my {integration.shortName} Calendar</Text>
      </TouchableRow>
    </Group>
  </SurfaceAwareContainer>
);
