import { Text } from '@/shared/components/primitives/Text';

export function Folders() {
  return <Text>Folders</Text>;
}
