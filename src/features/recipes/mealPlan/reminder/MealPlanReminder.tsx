import { type RouteProp, useRoute } from '@react-navigation/native';
import { format } from 'date-fns';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { formattedDays } from '@/core/dates/weekdays';
import type { Routes } from '@/core/navigation/routes';
import { remindedIds } from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { Form } from '@/design/forms/Form';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { useGoBack } from '@/design/headers/useGoBack';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListRecord } from '@/features/tools/listRecord';
import { useEditList } from '@/features/tools/useEditList';
import { useList } from '@/features/tools/useList';
import { MealPlanReminderForm } from './MealPlanReminderForm';
import { fromFormValues, type MealPlanReminderValues, toFormValues } from './reminderValues';

/** The weekly reminder of a meal plan. */
export function MealPlanReminder() {
  const { listId } = useRoute<RouteProp<Routes, 'MealPlanReminder'>>().params;
  const today = useToday();
  const { data: plan, error } = useList({ listId, query: `start_date:${today} end_date:${today}` });
  useCloseWhenGone(error);
  // Without the plan the form would show "off", and save that.
  return (
    <Box flex={1} backgroundColor="white">
      {plan ? <ReminderOfPlan plan={plan} /> : <ActivityIndicator size="large" />}
    </Box>
  );
}

function ReminderOfPlan({ plan }: { plan: ListRecord }) {
  const form = useFollowingForm<MealPlanReminderValues>({
    values: toFormValues(reactiveCurrentUserId(), plan.reminderUsers, plan.reminder),
    toInput: fromFormValues,
  });
  const { handleEditList } = useEditList({ listType: 'MealPlan' });
  const once = useRetryKeys();
  const sayNotSaved = useNotSavedNotice();
  const goBack = useGoBack();

  const save = async (values: MealPlanReminderValues) => {
    const { reminder, reminderUserIds } = fromFormValues(values);
    const metadata = { ...JSON.parse(plan.metadata || '{}'), reminder };
    // Somebody else may be renaming it.
    const name = plan.name ? undefined : 'Meal Plan';
    const before = { reminderUserIds: remindedIds(plan.reminder, plan.reminderUsers) };
    await once('reminder', (key) =>
      handleEditList(plan.id, name, metadata, reminderUserIds, undefined, before, key),
    );
    const details = {
      dayOfWeek: formattedDays[values.byweekday],
      time: format(values.time, dateDisplayFormat.time),
      numUsers: reminderUserIds.length,
    };
    Analytics.track('edit_meal_plan_notification_settings', {
      removed: !reminder,
      ...(reminder ? details : undefined),
    });
  };
  return (
    <Form
      form={form}
      onSubmit={(values) => form.press(values).save(() => save(values), { tell: sayNotSaved, close: goBack })}
    >
      <HeaderFormButtons variant="modalCenteredTitle" leftButtonLabel="Cancel" saveButtonLabel="Done" />
      <KeyboardScrollView>
        <Box padding="l" style={column}>
          <MealPlanReminderForm />
        </Box>
      </KeyboardScrollView>
    </Form>
  );
}
