import type { Backend } from '../../backend/server.ts';
import type { Phone } from './phone.ts';

/** What screens need to know of the demo family: most take it by the same names, the others follow. */
export function paramsFor({ store }: Backend): Phone['params'] {
  const folders = store.table('folders').all();
  const lists = store.table('lists').all();
  const [note] = store.table('notes').all();
  const items = store.table('items').all();
  const tool = (kind: string) => {
    const list = lists.find((other) => other.kind === kind);
    const folder = folders.find(({ id }) => id === list?.folderId);
    return {
      listId: list?.id,
      listType: kind,
      discussionId: folder?.id,
      externalChatId: folder?.externalChatId,
    };
  };
  const itemOf = (kind: string) => items.find(({ listId }) => listId === tool(kind).listId)?.id;
  const [event] = store.table('events').all();
  const [update] = store.table('updates').all();
  const [schedule] = store.table('schedules').all();
  const today = new Date().toISOString();
  const box = { ...tool('RecipeCollection'), recipeId: itemOf('RecipeCollection') };
  const plan = tool('MealPlan');
  const person = { id: 'person-maya' };
  const any = {
    ...tool('CheckList'),
    id: itemOf('CheckList'),
    itemId: itemOf('CheckList'),
    stackId: lists.find(({ id }) => id === tool('CheckList').listId)?.stackId,
    taskId: itemOf('TaskList'),
    taskScheduleId: schedule?.id,
    eventId: event?.id,
    date: today.slice(0, 10),
    occurringOn: today,
    selectedDay: today.slice(0, 10),
    selectedUserIds: ['person-nora', 'person-sam'],
    fieldId: 0,
    value: 'person-nora',
    usersValue: 'person-nora',
    externalAttendeesValue: '',
    promptType: 'CheckList',
    toolType: 'CheckList',
    tool: 'CheckList',
    type: 'events',
    prompt: 'Dinner',
    providerName: 'google',
    onCompleteEventName: 'chosen',
    uri: 'https://tarvo.example',
    url: 'https://tarvo.example/photo.png',
    recipeLink: 'https://tarvo.example/recipe',
    uuid: 'photo',
  };
  const addRecipe = { screen: 'AddRecipe', params: { ...any, ...box } };
  return {
    any,
    Form: addRecipe,
    MealPlanReminderFormNavigator: { screen: 'MealPlanReminder', params: { ...any, ...plan } },
    ListItemFormNavigator: { screen: 'EditListItem', params: any },
    // Its first screen lies beneath the others.
    Discussion: { listId: '', initial: false },
    Folder: { listId: '' },
    SuggestedRecipesNavigator: { screen: 'SuggestedRecipes', params: { ...any, ...plan } },
    RecipeForm: addRecipe,
    FolderPicker: { itemId: any.listId },
    Note: { id: note?.id },
    TarvoUpdateDetails: { id: update?.id },
    FamilyMemberDetails: person,
    EditFamilyMemberProfile: person,
    TodoList: tool('TaskList'),
    EventsList: tool('EventList'),
    ShoppingList: tool('ShoppingList'),
    QuickAddShoppingList: tool('ShoppingList'),
    ExpenseTracker: tool('ExpenseList'),
    MealPlan: plan,
    MealPlanDetails: plan,
    RecipeCollection: box,
    RecipeDetailsNavigator: box,
    RecipeDetails: box,
    EditRecipe: box,
    EditRecipeCategories: box,
    CategoryPicker: box,
  };
}
