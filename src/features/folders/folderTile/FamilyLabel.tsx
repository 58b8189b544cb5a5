import { Text } from '@/design/primitives/Text';
import { getFamilyContextButtonLabel } from './getFamilyContextButtonLabel';
import type { FolderRecord } from './tileItem';

export const FamilyLabel = ({ item, color }: { item: FolderRecord; color: string }) => (
  <Text variant="subtext" numberOfLines={1} marginTop="xs" hexColor={color}>
    {getFamilyContextButtonLabel(item.users?.length ?? 0, item.seenAddFamily)}
  </Text>
);
