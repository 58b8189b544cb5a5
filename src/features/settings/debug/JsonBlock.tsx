import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { withoutSecrets } from './withoutSecrets';

/** A value as the staff reads it. */
export const JsonBlock = ({ label, value }: { label: string; value: unknown }) => (
  <SurfaceAwareContainer paddingVertical="s">
    <Text fontWeight="bold">{label}</Text>
    <Text variant="monospace" selectable>
      {withoutSecrets(value)}
    </Text>
  </SurfaceAwareContainer>
);
