import { Icon } from '@/design/icons/Icon';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import type { PinnedListType } from './useStarredTools';

const ICONS = ['CheckList', 'DailyPlanItem', 'Note', 'RecipeListItem', 'MealPlan'];

const COPY = {
  primary: [
    "This space is where you'll see your primary tools",
    'Set your primary tools in your app preferences to quickly jump back in where you left off',
  ],
  favorites: [
    "This space is where you'll find all the things you've bookmarked",
    'Start starring tools and folders to quickly jump back in where you left off.',
  ],
  tools: [
    "This space is where you'll see your recently used tools",
    'Start using Tarvo and come back here to quickly jump back in where you left off.',
  ],
} as const;

interface ListEmptyProps {
  loading: boolean;
  listType: PinnedListType;
  isPrimaryList: boolean;
}

export function ListEmpty({ loading, listType, isPrimaryList }: ListEmptyProps) {
  if (loading) return <ActivityIndicator marginTop="s" paddingBottom="xxs" />;
  const [title, description] = COPY[isPrimaryList ? 'primary' : listType];
  return (
    <Box alignItems="center" padding="xxl" rowGap="xs">
      <Box variant="basicRow" columnGap="s">
        {ICONS.map((type) => (
          <Icon key={type} name={getIconNameByToolType(type)} width={28} height={24} color="greyDarkest" />
        ))}
      </Box>
      <Text fontWeight="bold" color="greyDarkest" textAlign="center">
        {title}
      </Text>
      <Text variant="subtext" fontWeight="medium" color="greyDarkest" textAlign="center">
        {description}
      </Text>
    </Box>
  );
}
