import { useEffect, useEffectEvent, useState } from 'react';
import { pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { Accordion } from '@/design/layout/Accordion';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { spacing } from '@/design/theme/tokens';
import { SectionHeaderItem } from '@/features/lists/sections/SectionHeaderItem';
import type { useList } from '@/features/tools/useList';
import { type BoxRecipe, RecipeCardList } from './RecipeCardList';
import { recipeCollectionWithinSections } from './recipeCollectionWithinSections';
import { SECTION_HEADER_ITEM_HEIGHT } from './sizes';

const TRY_AGAIN_MS = 10_000;

/** The recipes of a box, a row for each category that can be folded away. */
export function CategoryGroups({ box }: { box: ReturnType<typeof useList> }) {
  const { data, listItems, cursor, hasNextPage, refreshing, onRefresh, handleFetchMore } = box;
  const [collapsedIds, setCollapsedIds] = useState<readonly string[]>([]);
  // Each category holds recipes of any page, and one that is missing looks lost.
  const readOn = useEffectEvent(handleFetchMore);
  useEffect(() => {
    if (!hasNextPage || !cursor) return;
    readOn();
    const trying = setInterval(readOn, TRY_AGAIN_MS);
    return () => clearInterval(trying);
  }, [hasNextPage, cursor]);
  const groups = recipeCollectionWithinSections(data?.sections ?? [], (listItems ?? []) as BoxRecipe[]);

  const toggleCollapsedSectionIds = (id: string) =>
    setCollapsedIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  return (
    <FlatList
      data={groups}
      extraData={collapsedIds}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingTop: spacing.xs }}
      refreshing={refreshing}
      onRefresh={onRefresh}
      ListEmptyComponent={Empty}
      renderItem={({ item: { id, name, listItemsCount, data: recipes } }) => (
        <Accordion
          expanded={!collapsedIds.includes(id)}
          StaticComponent={
            <SectionHeaderItem
              id={id}
              name={name}
              count={listItemsCount}
              collapsed={collapsedIds.includes(id)}
              showTopBorder={false}
              height={SECTION_HEADER_ITEM_HEIGHT}
              onPress={toggleCollapsedSectionIds}
            />
          }
          ExpandedComponent={<RecipeCardList data={recipes} />}
        />
      )}
    />
  );
}

const Empty = () => (
  <Box alignItems="center" padding="xl" rowGap="m">
    <Text variant="display-m" fontWeight="medium">
      This recipe box is empty
    </Text>
    <Text textAlign="center">Once you add recipes tap them to view and edit the details.</Text>
    <Image
      source={pictures['empty-states/recipe-collection']}
      contentFit="cover"
      style={{ width: 231, height: 189 }}
    />
  </Box>
);
