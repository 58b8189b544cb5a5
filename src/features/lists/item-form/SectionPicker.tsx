import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView } from 'react-native';
import type { Routes } from '@/app/navigation/routes';
import { addListener, emitEvent } from '@/app/state/eventBus';
import { useListSectionsQuery } from '@/graphql/operations.generated';
import { Form } from '@/shared/components/forms/Form';
import { HeaderFormButtons } from '@/shared/components/headers/HeaderFormButtons';
import { useGoBack } from '@/shared/components/headers/useGoBack';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { ActivityIndicator } from '@/shared/components/primitives/ActivityIndicator';
import type { ListRecord } from '../data/listRecord';
import { useAddSectionPrompt } from '../sections/useAddSectionPrompt';
import { SectionList } from './SectionList';

/** Picks a section for an item, or makes one. */
export function SectionPicker() {
  const { value, listId, discussionId } = useRoute<RouteProp<Routes, 'SectionPicker'>>().params;
  const { data } = useListSectionsQuery({ variables: { listId }, fetchPolicy: 'cache-only' });
  const list = data?.list as ListRecord | null | undefined;
  const [AddSectionPrompt, showAddSectionPrompt] = useAddSectionPrompt();
  const goBack = useGoBack();
  const { bottom } = usePlatformInsets();

  const pick = useEffectEvent((id: string) => {
    emitEvent('selectSection', id);
    goBack();
  });
  useEffect(() => addListener<string>('addSection', (id) => pick(id)), []);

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
        <ScrollView>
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
      <AddSectionPrompt
        discussionId={discussionId}
        listId={listId}
        onAccept={({ id }) => emitEvent('addSection', id)}
      />
    </Form>
  );
}
