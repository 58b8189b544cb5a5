import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface AutocompleteResultItemProps {
  index: number;
  isLast: boolean;
  title: string;
  subtitle?: string | undefined;
  onPress: () => void;
}

export function AutocompleteResultItem({
  index,
  isLast,
  title,
  subtitle,
  onPress,
}: AutocompleteResultItemProps) {
  return (
    <Box marginTop={index === 0 ? 'xxs' : 'none'} marginBottom={isLast ? 'xxs' : 'none'}>
      <TouchableRow variant="autocompleteRow" alignItems="stretch" onPress={onPress}>
        <Box>
          <Text variant="display-s" fontWeight="medium">
            {title}
          </Text>
          {subtitle ? (
            <Text variant="metadata-s" color="greyDarkest">
              {subtitle}
            </Text>
          ) : null}
        </Box>
      </TouchableRow>
    </Box>
  );
}
