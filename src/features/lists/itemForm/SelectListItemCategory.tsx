import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { PickRow } from '@/design/pickers/PickRow';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { ListRecord } from '@/features/tools/listRecord';
import { useListSectionsQuery, useShoppingListCategoriesQuery } from '@/graphql/operations.generated';
import { useListSettings } from '../listActions/listSettings';
import { CountBadge } from '../sections/CountBadge';

/** Picks the category of a shopping list's item; the same one again takes it away. */
export function SelectListItemCategory() {
  const { sectionName, listId } = useRoute<RouteProp<Routes, 'SelectListItemCategory'>>().params;
  const { data, loading } = useShoppingListCategoriesQuery();
  const sections = useListSectionsQuery({ variables: { listId } });
  const list = sections.data?.list as ListRecord | null | undefined;
  const { showCheckedItems } = useListSettings(listId);
  const goBack = useGoBack();
  const { bottom } = usePlatformInsets();
  useScreenHeader(<CategoryHeader />);

  const countOf = (name: string | null) => {
    const section = list?.sections?.find((other) => other.name === name);
    return (section?.pendingCount ?? 0) + (showCheckedItems ? (section?.completedCount ?? 0) : 0);
  };
  const handleOnPress = (name: string | null) => {
    emitEvent('selectSectionName', name === sectionName ? null : name);
    goBack();
  };

  if (loading || !data) return <ActivityIndicator size="large" />;
  return (
    <ScrollView role="radiogroup" contentContainerStyle={[column, { paddingBottom: bottom }]}>
      {data.shoppingListCategories?.map(({ id, name }) => {
        const count = countOf(name);
        return (
          <PickRow key={id} isSelected={name === sectionName} onPress={() => handleOnPress(name)}>
            <Box variant="basicRow" columnGap="xs">
              <Text>{name}</Text>
              {count > 0 && <CountBadge count={count} />}
            </Box>
          </PickRow>
        );
      })}
    </ScrollView>
  );
}

const CategoryHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    backgroundColor="white"
    TitleComponent={<TitleText title="Category" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);
