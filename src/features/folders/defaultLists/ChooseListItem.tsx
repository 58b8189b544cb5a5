import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { DefaultList } from '@/core/state/settingsDefaults';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import type { ListSummary } from '@/features/tools/useLists';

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
      <Box flex={1}>
        <Text fontWeight="medium">{name || DEFAULT_TOOL_TITLE}</Text>
        <Box flexDirection="row" alignItems="center" columnGap="xs">
          <Shape variant="circle" size={6} backgroundColor={discussion?.background ?? '#fff'} />
          <Text variant="subtext" color="grey" flexShrink={1}>
            {discussion?.name}
          </Text>
        </Box>
      </Box>
    </TouchableRow>
  );
}
