import { Text } from '@/shared/components/primitives/Text';

export function Todos() {
  return <Text>Todos</Text>;
}
