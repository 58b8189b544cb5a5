import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { addListener, emitEvent } from '@/core/state/eventBus';
import { Form } from '@/design/forms/Form';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { ListRecord } from '@/features/tools/listRecord';
import { type SectionDataFragment, useListSectionsQuery } from '@/graphql/operations.generated';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';
import { SectionList } from './SectionList';

/** Picks a section for an item, or makes one. */
export function SectionPicker() {
  const { value, listId, discussionId } = useRoute<RouteProp<Routes, 'SectionPicker'>>().params;
  const { data } = useListSectionsQuery({ variables: { listId }, fetchPolicy: 'cache-only' });
  const list = data?.list as ListRecord | null | undefined;
  const [AddSectionPrompt, showAddSectionPrompt] = useAddSectionPrompt();
  const navigation = useNavigation();
  const goBack = useGoBack();
  const { bottom } = usePlatformInsets();

  const pick = useEffectEvent((id: string) => {
    emitEvent('selectSection', id);
    goBack();
  });
  useEffect(() => addListener('addSection', (id) => pick(id)), []);
  const pickNew = ({ id }: SectionDataFragment) => {
    // Whoever has left meanwhile may be editing another item.
    if (navigation.isFocused()) emitEvent('addSection', id);
  };

  return (
    <Form form={useForm()}>
      <HeaderFormButtons
        variant="modalCenteredTitle"
        backgroundColor="white"
        title="Select section"
        leftButtonLabel="Back"
        saveButtonLabel="New"
        saveButtonDisabled={false}
        saveButtonOverride={showAddSectionPrompt}
      />
      {list ? (
        <ScrollView role="radiogroup" contentContainerStyle={column}>
          <SectionList
            selectedSectionId={value}
            sections={list.sections ?? []}
            bottomPadding={bottom}
            onSelect={goBack}
          />
        </ScrollView>
      ) : (
        <ActivityIndicator />
      )}
      <AddSectionPrompt discussionId={discussionId} listId={listId} onAccept={pickNew} />
    </Form>
  );
}
