import { useReactiveSettings } from '@/core/state/settings';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Text } from '@/design/primitives/Text';

interface SearchHistoryProps {
  onPressSuggestion: (entry: string) => () => void;
}

export function SearchHistory({ onPressSuggestion }: SearchHistoryProps) {
  const { history } = useReactiveSettings('search');
  const gutter = useSurfaceAwareGutters();
  if (history.length === 0) return null;
  return (
    <KeyboardScrollView>
      <Text variant="microtext" marginHorizontal={gutter} marginVertical="xs">
        Previously searched
      </Text>
      {history.map((entry) => (
        <TouchableRow
          key={entry}
          paddingHorizontal={gutter}
          paddingVertical="s"
          onPress={onPressSuggestion(entry)}
        >
          <Text flex={1} numberOfLines={1}>
            {entry}
          </Text>
        </TouchableRow>
      ))}
    </KeyboardScrollView>
  );
}
