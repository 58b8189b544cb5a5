import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { RecipeTestItem } from './RecipeTestItem';
import { sortedUrls } from './sampleUrls';

/** Tries out which sites recipes can be taken from. */
export const RecipeImportTest = () => (
  <FlatList
    data={sortedUrls}
    keyExtractor={({ url }) => url}
    ListHeaderComponent={ListHeader}
    renderItem={({ item }) => (
      <>
        <RecipeTestItem {...item} />
        <Divider thickness={1} />
      </>
    )}
  />
);

const ListHeader = () => (
  <SurfaceAwareContainer paddingTop="m" paddingBottom="xxl" rowGap="xs">
    <Text variant="display-xl">Tap a recipe URL...</Text>
    <Text>1. First tap will test whether the url can be imported.</Text>
    <Text>
      2. If{' '}
      <Text color="green" fontWeight="bold">
        green
      </Text>
      , second tap opens <Text variant="monospace">Recipe Viewer</Text> where you can view the imported
      schema.
    </Text>
    <Text>3. Press and hold to copy a URL to the clipboard.</Text>
  </SurfaceAwareContainer>
);
