import { TextButton } from '@/design/buttons/TextButton';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { TarvoZuntoEmptyState } from './TarvoZuntoEmptyState';

interface EmptyListProps {
  listType: ListTypeEnum;
  isLoaded: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

export function EmptyList({ listType, isLoaded, hasFailed, onRetry }: EmptyListProps) {
  if (isLoaded) return <TarvoZuntoEmptyState promptType={listType} />;
  if (!hasFailed) return <ActivityIndicator size="large" padding="xl" />;
  return (
    <Box alignItems="center" padding="xl" rowGap="s">
      <Text textAlign="center">This list couldn't be loaded.</Text>
      <TextButton label="Try again" onPress={onRetry} />
    </Box>
  );
}
