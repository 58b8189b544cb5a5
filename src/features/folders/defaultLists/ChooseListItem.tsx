import type { DefaultList } from '@/app/state/settingsDefaults';
import type { ListSummary } from '@/features/lists/data/useLists';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { Box } from '@/shared/components/primitives/Box';
import { Shape } from '@/shared/components/primitives/Shape';
import { Text } from '@/shared/components/primitives/Text';

interface ChooseListItemProps {
  list: ListSummary;
  onChoose: (target: DefaultList) => void;
}

export function ChooseListItem({ list, onChoose }: ChooseListItemProps) {
  const gutter = useSurfaceAwareGutters();
  const { id, name, discussion } = list;
  const externalChatId = discussion?.externalChatId;
  return (
    <TouchableRow
      paddingHorizontal={gutter}
      paddingVertical="xs"
      onPress={() => externalChatId && onChoose({ listId: id, externalChatId })}
    >
      <Box>
        <Text fontWeight="medium">{name}</Text>
        <Box flexDirection="row" alignItems="center" columnGap="xs">
          <Shape variant="circle" size={6} backgroundColor={discussion?.background ?? '#fff'} />
          <Text variant="subtext" color="grey">
            {discussion?.name}
          </Text>
        </Box>
      </Box>
    </TouchableRow>
  );
}
