import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm } from 'react-hook-form';
import type { BlurEvent, TextInputInstance } from 'react-native';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveListInputFocused } from '@/core/state/reactiveVariables';
import { Form } from '@/design/forms/Form';
import { useSafeAutofocus } from '@/design/forms/useSafeAutofocus';
import { Box } from '@/design/primitives/Box';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { isReachedByTab } from '@/platform/focus/isReachedByTab';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import { AutocompleteResultItem } from './AutocompleteResultItem';
import { ListInputField } from './ListInputField';
import { lastAddedId } from './newItems';
import { useAddListItem } from './useAddListItem';
import { useSuggestions } from './useSuggestions';

interface Values {
  name: string;
  sectionName?: string;
}

interface ListItemInputProps {
  discussionId: string | undefined;
  listId: string;
  listType: ListTypeEnum;
  listName: string | null | undefined;
  autofocus?: boolean | undefined;
  /** Hears of every item that was sent off. */
  onItemAdded?: ((item: Values) => void) | undefined;
}

/** Adds item after item to a list, with names to pick while somebody types. */
export function ListItemInput({
  discussionId,
  listId,
  listType,
  listName,
  autofocus,
  onItemAdded,
}: ListItemInputProps) {
  const form = useForm<Values>({ defaultValues: { name: '' } });
  const field = useRef<TextInputInstance>(null);
  const { suggestions, suggestFor, clearSuggestions } = useSuggestions(listType, discussionId);
  const { handleQuickAddListItem } = useAddListItem();

  const add = ({ name, sectionName }: Values) => {
    if (!name) return;
    const idempotencyKey = randomUUID();
    lastAddedId(idempotencyKey);
    handleQuickAddListItem({ idempotencyKey, listId, listType, listName, name, sectionName, discussionId });
    clearSuggestions();
    form.reset();
    onItemAdded?.({ name, sectionName });
  };

  const settleFocus = useSafeAutofocus();
  const focusOnce = useEffectEvent(() =>
    // Who has begun to type by then goes on typing.
    settleFocus({ autofocus, focus: () => field.current?.focus(), blur: () => {} }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another wish counts anew.
  useEffect(() => focusOnce(), [autofocus]);
  useEffect(
    () => () => {
      reactiveListInputFocused(false);
      lastAddedId(undefined);
    },
    [],
  );

  const handleBlur = (event: BlurEvent) => {
    // People look up in another window what they need next.
    if (!isFieldLeft(event)) return;
    reactiveListInputFocused(false);
    // By keyboard, people go on to the "Add" button and the suggestions.
    if (isReachedByTab()) return;
    form.reset();
    clearSuggestions();
  };

  return (
    <Form form={form}>
      <ListInputField
        ref={field}
        name="name"
        placeholder="Add item..."
        onChangeText={suggestFor}
        onSubmitEditing={() => add(form.getValues())}
        onFocus={() => reactiveListInputFocused(true)}
        onBlur={handleBlur}
        FooterComponent={
          suggestions.length > 0 ? (
            <Box>
              {suggestions.map(({ name, category, objectID }, index) => (
                <AutocompleteResultItem
                  key={objectID}
                  index={index}
                  isLast={index === suggestions.length - 1}
                  title={name}
                  subtitle={category}
                  onPress={() => {
                    Analytics.track('item_added_from_autocomplete', { listType });
                    add({ name, sectionName: category });
                    field.current?.focus();
                  }}
                />
              ))}
            </Box>
          ) : undefined
        }
      />
    </Form>
  );
}
