import type { Context } from '../../context.ts';
import { weeklyRuleOn } from '../../dates/ruleDays.ts';
import { Filter } from '../../graphql/filter.ts';
import type { ListRecord } from '../../records.ts';
import { findLists } from '../lists/lists.ts';

/** The rule of a meal plan's reminder, as the viewer's apps read it. */
export function mealReminderOf(
  { viewer }: Context,
  { metadata, reminderTimeZone }: ListRecord,
): string | null {
  const { reminder } = metadata;
  return typeof reminder === 'string' ? weeklyRuleOn(reminder, reminderTimeZone, viewer.timeZone) : null;
}

/** The weekly reminders of meal plans that concern the viewer. */
export const mealReminders = (context: Context) =>
  findLists(context, new Filter('list_type:MealPlan')).flatMap((plan) => {
    const folder = context.store.table('folders').get(plan.folderId);
    const rrule = mealReminderOf(context, plan);
    if (!folder || rrule === null || !plan.reminderUserIds.includes(context.viewer.id)) return [];
    const path = `discussion/meal-plan?externalChatId=${folder.externalChatId}&listId=${plan.id}`;
    return [{ rrule, path, body: `🍽️ Time to plan the week: ${plan.name ?? 'Meal plan'}` }];
  });
