import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { useSurface } from '@/design/layout/useSurface';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { usePinnedToolsQuery } from '@/graphql/operations.generated';

export type PinnedListType = 'favorites' | 'tools';

type StarredTool = ToolRecord & { type?: string | null; widgetType?: string | null };

interface StarredToolsOptions {
  listType: PinnedListType;
  /** Wins over the order that the user has chosen. */
  sortBy?: string | undefined;
  showAll?: boolean | undefined;
  skip?: boolean;
}

/** The bookmarked tools, or all with those used last in front. */
export function useStarredTools({ listType, sortBy, showAll = false, skip = false }: StarredToolsOptions) {
  const { Surface } = useSurface();
  const today = useToday();
  const chosen = useReactiveSettings('dashboard')[listType].sortBy;
  const isFavorites = listType === 'favorites';
  const sort = sortBy || chosen || (isFavorites ? 'custom' : 'most_recent');
  const { data, loading } = usePinnedToolsQuery({
    variables: {
      query: `favorites:${isFavorites} sort:${sort} start_date:${today}`,
      first: showAll ? undefined : Surface.select({ phone: 4, tabletPortrait: 4, tabletLandscape: 6 }),
      mealPlanPreviewQuery: `start_date:${today} end_date:${today}`,
    },
    skip,
  });
  const tools: readonly StarredTool[] = data?.tools?.nodes?.filter(Boolean) ?? [];
  return { tools, loading };
}
