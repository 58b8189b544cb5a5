import { useReactiveVar } from '@apollo/client/react';
import { refreshCacheAuthAsync } from '@/core/session/session';
import { reactiveAuthenticated } from '@/core/state/reactiveVariables';
import { ActionButton } from '@/design/buttons/ActionButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';

export const RefreshToken = () => (
  <SurfaceAwareContainer paddingVertical="m" rowGap="m">
    <ActionButton
      variant="primaryAction"
      label="Tap to refresh token"
      onPress={() => void refreshCacheAuthAsync()}
    />
    <Text>
      Authenticated: <Text variant="monospace">{String(useReactiveVar(reactiveAuthenticated))}</Text>
    </Text>
  </SurfaceAwareContainer>
);
