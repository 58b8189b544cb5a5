import { Text } from '@/shared/components/primitives/Text';

export function Folder() {
  return <Text>Folder</Text>;
}
