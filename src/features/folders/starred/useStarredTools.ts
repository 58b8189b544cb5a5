import { useReactiveSettings } from '@/core/state/settings';
import { useSurface } from '@/design/layout/useSurface';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { usePinnedToolsQuery } from '@/graphql/operations.generated';
import { previewQueries } from '../data/useStacks';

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
  const chosen = useReactiveSettings('dashboard')[listType].sortBy;
  const isFavorites = listType === 'favorites';
  const sort = sortBy || chosen || (isFavorites ? 'custom' : 'most_recent');
  const first = showAll ? undefined : Surface.select({ phone: 4, tabletPortrait: 4, tabletLandscape: 6 });
  const { query, mealPlanPreviewQuery } = previewQueries;
  const { data } = usePinnedToolsQuery({
    variables: { query: `favorites:${isFavorites} sort:${sort} ${query}`, first, mealPlanPreviewQuery },
    skip,
  });
  const tools: readonly StarredTool[] = data?.tools?.nodes?.filter(Boolean) ?? [];
  // Without an answer nobody knows that there are none.
  return { tools, loading: !data };
}
