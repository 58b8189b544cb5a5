import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm } from 'react-hook-form';
import type { TextInputInstance } from 'react-native';
import { UNASSIGNED_USER } from '@/core/config/constants';
import { useCallbackAfterMount } from '@/core/navigation/useCallbackAfterMount';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { Form } from '@/design/forms/Form';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { translateColorValues } from '@/design/theme/colorMaths';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { isReachedByTab } from '@/platform/focus/isReachedByTab';
import { ListInputField } from '../quickAdd/ListInputField';
import { newItems } from '../quickAdd/newItems';
import { useAddListItem } from '../quickAdd/useAddListItem';
import { newTodoDates } from './newTodoDates';
import { useTodoListChoice } from './useTodoListChoice';

/** Whom the user must choose in the tab to see a new to-do; nobody when it shows already. */
function missingOwner(): string | undefined {
  const { userIds, defaultOwnerId } = getSettingsValue('todosScreen');
  const currentUser = reactiveCurrentUser();
  const isOwn = currentUser && currentUser.id === defaultOwnerId;
  const owner = isOwn ? currentUser : { id: UNASSIGNED_USER.id, firstName: 'Unassigned' };
  return userIds?.includes(owner.id) ? undefined : (owner.firstName ?? undefined);
}

/** Adds to-dos to the user's own list, due when the chosen pill says. */
export function AddTaskInput() {
  const form = useForm({ defaultValues: { input: '' } });
  const field = useRef<TextInputInstance>(null);
  const wantsFocus = useRef(false);
  const { listId, list, chooseList } = useTodoListChoice();
  const { handleQuickAddListItem } = useAddListItem();
  const { notify } = useNotificationContext();

  const unsent = newItems.useAll();
  const sentId = useRef<string>(undefined);
  const sayWhere = useEffectEvent(() => {
    const owner = missingOwner();
    if (!owner) return;
    notify({
      icon: 'CheckCircleFilled',
      iconColor: 'white',
      textColor: 'white',
      title: `Added to ${list?.name ?? 'your list'}`,
      description: `Choose “${owner}” above to see it.`,
    });
  });
  useEffect(() => {
    const letter = unsent.find(({ id }) => id === sentId.current);
    if (!sentId.current || !list || letter?.state === 'waiting') return;
    sentId.current = undefined;
    if (!letter) sayWhere();
  }, [unsent, list]);

  const askForList = async () => {
    if (listId || !(await chooseList())) return;
    // Else the field would ask again when the focus comes back to it.
    field.current?.blur();
    wantsFocus.current = true;
  };

  const submit = () => {
    const name = form.getValues('input');
    if (!name) return;
    if (!listId) {
      askForList();
      return;
    }
    const idempotencyKey = randomUUID();
    handleQuickAddListItem({
      idempotencyKey,
      name,
      listId,
      listType: 'TaskList',
      listName: list?.name,
      discussionId: list?.discussion?.id,
      ...newTodoDates(getSettingsValue('todosScreen')),
    });
    sentId.current = idempotencyKey;
    form.reset();
  };
  useCallbackAfterMount({
    onFocus() {
      if (wantsFocus.current && getSettingsValue('defaultLists').tasks) field.current?.focus();
      wantsFocus.current = false;
    },
  });

  return (
    <Form form={form}>
      <SurfaceAwareContainer marginTop="xs" marginBottom="negative-xs">
        <Text
          variant="metadata-s"
          fontWeight="medium"
          color="greyDarkest"
          suppressHighlighting
          onPress={() => field.current?.focus()}
        >
          {list?.name ?? (listId ? ' ' : 'Tap to select your primary to-do list')}
        </Text>
      </SurfaceAwareContainer>
      <ListInputField
        ref={field}
        name="input"
        placeholder="Add task..."
        folderColor={translateColorValues(list?.discussion?.background ?? undefined)[0]}
        showFolderColorSidebarOverride={list !== undefined}
        onFocus={() => {
          // Else nobody could go on from here to the to-dos by keyboard.
          if (!isReachedByTab()) askForList();
        }}
        onSubmitEditing={submit}
      />
    </Form>
  );
}
