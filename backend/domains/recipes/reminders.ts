import type { Context } from '../../context.ts';
import { Filter } from '../../graphql/filter.ts';
import { findLists } from '../lists/lists.ts';

/** The weekly reminders of meal plans that concern the viewer. */
export const mealReminders = (context: Context) =>
  findLists(context, new Filter('list_type:MealPlan')).flatMap(
    ({ id, folderId, name, metadata, reminderUserIds }) => {
      const folder = context.store.table('folders').get(folderId);
      const rrule = metadata.reminder;
      if (!folder || typeof rrule !== 'string' || !reminderUserIds.includes(context.viewer.id)) return [];
      const path = `discussion/meal-plan?externalChatId=${folder.externalChatId}&listId=${id}`;
      return [{ rrule, path, body: `🍽️ Time to plan the week: ${name ?? 'Meal plan'}` }];
    },
  );
