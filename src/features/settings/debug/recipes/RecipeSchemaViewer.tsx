import { type RouteProp, useRoute } from '@react-navigation/native';
import { setStringAsync } from 'expo-clipboard';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { useEffect, useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { Button } from '@/design/buttons/Button';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { importRecipeFromUrl, importRecipeSchemaFromUrl } from '@/features/recipes/webImport/importRecipe';

/** What a page says of its recipe, and what becomes of it. */
export function RecipeSchemaViewer() {
  const { url } = useRoute<RouteProp<Routes, 'RecipeSchemaViewer'>>().params;
  const [schema, setSchema] = useState<object>();
  const [recipe, setRecipe] = useState<object>();
  useEffect(() => {
    const load = async () => {
      setSchema((await importRecipeSchemaFromUrl(url))[0]);
      setRecipe(await importRecipeFromUrl(url));
    };
    load().catch(sendError);
  }, [url]);
  return (
    <ScrollView>
      <SurfaceAwareContainer paddingVertical="m">
        <CopyableRecord title="Recipe schema" record={schema} />
        <Divider thickness={2} color="greyLighter" />
        <CopyableRecord title="Imported Recipe" record={recipe} />
      </SurfaceAwareContainer>
    </ScrollView>
  );
}

function CopyableRecord({ title, record }: { title: string; record: object | undefined }) {
  const copy = async () => {
    if (!record) return;
    await setStringAsync(JSON.stringify(record));
    impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
  };
  return (
    <>
      <Text role="heading" fontWeight="bold" marginVertical="s">
        {title}
      </Text>
      <Button alignItems="flex-start" marginBottom="s" onLongPress={() => void copy().catch(sendError)}>
        <Text variant="monospace">{record ? JSON.stringify(record, null, 2) : 'loading...'}</Text>
      </Button>
    </>
  );
}
