import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { Form } from '@/design/forms/Form';
import { SearchField } from '@/design/forms/SearchField';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { SearchResults } from './SearchResults';

const TYPING_PAUSE_MS = 300;

/** Finds a recipe in any of the family's boxes. */
export function RecipeSearch() {
  const form = useForm({ defaultValues: { search: '' } });
  const typed = useWatch({ control: form.control, name: 'search' });
  const [searchTerm, setSearchTerm] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSearchTerm(typed.trim()), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  useScreenHeader(<RecipeSearchHeader />);
  return (
    <Form form={form}>
      <SurfaceAwareContainer paddingVertical="s">
        <SearchField
          name="search"
          showIcon
          variant="framed"
          textVariant="default"
          withoutFormatting
          clearButtonMode="never"
          autoCapitalize="none"
          returnKeyType="done"
          placeholder="Search your recipe boxes"
          paddingHorizontal="s"
        />
      </SurfaceAwareContainer>
      <SearchResults searchTerm={searchTerm} />
    </Form>
  );
}

function RecipeSearchHeader() {
  const isForPlan = useReactiveVar(reactiveRecipeFlowContext).variant === 'addToMealPlan';
  return (
    <ScreenHeader
      variant="modalCenteredTitle"
      titleWidthRatio={2}
      LeftAlignedComponent={isForPlan ? <TextButton label="Back" useGoBack /> : undefined}
      TitleComponent={<TitleText title="Browse recipes" />}
      RightAlignedComponent={isForPlan ? undefined : <TextButton label="Cancel" useGoBack />}
    />
  );
}
