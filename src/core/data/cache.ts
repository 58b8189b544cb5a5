import {
  type FieldFunctionOptions,
  type FieldPolicy,
  type FieldReadFunction,
  InMemoryCache,
  isReference,
  type Reference,
  type TypePolicies,
} from '@apollo/client';
import { possibleTypes } from '@/graphql/possibleTypes.generated';

interface Connection {
  nodes?: readonly (Reference | object | null)[] | null;
}

/**
 * A page asked for with `after` continues the stored list; any other answer stands for the list from its start.
 * A node that moved between two pages stands once, in its newer place.
 */
export function mergePaginatedNodes(
  stored: Connection | null | undefined,
  page: Connection | null,
  { args }: Pick<FieldFunctionOptions, 'args'>,
): Connection | null {
  if (!stored || !page) return page;
  if (!args?.after) return { ...stored, ...page };
  const arrived = new Set(page.nodes?.map((node) => (isReference(node) ? node.__ref : node)));
  const kept = stored.nodes?.filter((node) => !arrived.has(isReference(node) ? node.__ref : node)) ?? [];
  return { ...stored, ...page, nodes: [...kept, ...(page.nodes ?? [])] };
}

const paged = (...keyArgs: string[]) => ({ keyArgs, merge: mergePaginatedNodes });
const replaced = { merge: false };

/** Where a selection leaves an identity field out, the object is kept inside its parent instead of failing. */
const identifiedBy =
  (...fields: string[]) =>
  (object: Readonly<Record<string, unknown>>) =>
    fields.every((field) => object[field] !== undefined) ? fields : false;

// `first` separates the few items of a preview from the pages of the list itself.
const listItems = { fields: { items: paged('query', 'first') } };

/** What is left out and an empty list ask for the same, whichever query asks. */
const keyedByGivenArgs: FieldPolicy = {
  keyArgs: (args) => {
    const isGiven = (key: string) => args?.[key] != null && args[key].length !== 0;
    return Object.keys(args ?? {})
      .filter(isGiven)
      .sort();
  },
  merge: false,
};

/** A record that a list has brought is known by its id as well. */
const knownById =
  (typename: string): FieldReadFunction =>
  (known, { args, toReference }) =>
    known === undefined ? toReference({ __typename: typename, id: args?.id }) : known;

/** The user's own folders are known by their chats too: nobody waits for one that is on screen already. */
const knownByChats: FieldReadFunction = (known, { args, readField }) => {
  const user = readField<Reference>('currentUser');
  if (known !== undefined || !user) return known;
  const own = readField<readonly Reference[]>('discussions', user);
  const asked: readonly string[] = args?.streamChannelIds ?? [];
  const found = asked.flatMap(
    (id) => own?.find((folder) => readField('externalChatId', folder) === id) ?? [],
  );
  return found.length > 0 && found.length === asked.length ? found : undefined;
};

/** Read by the hundred and never changed in place: kept inside their lists they are read three times as fast. */
const keptInLists = { keyFields: false, merge: true } as const;

const typePolicies: TypePolicies = {
  DailyPlanItem: keptInLists,
  UserFamilyDuty: keptInLists,
  NoteUser: { keyFields: identifiedBy('id', 'noteUserId') },
  ListItem: { keyFields: identifiedBy('id', 'key') },
  EventListItem: { keyFields: identifiedBy('key') },
  Widget: { keyFields: identifiedBy('id', 'type') },
  TaskList: listItems,
  CheckList: listItems,
  ShoppingList: listItems,
  RecipeCollection: listItems,
  ExpenseList: listItems,
  EventList: { fields: { items: { keyArgs: ['query'], merge: false } } },
  MealPlan: { fields: { pendingRecipes: replaced } },
  User: { fields: { sharedDiscussions: replaced } },
  AuthenticatedUser: {
    fields: {
      relatedUsers: replaced,
      photos: replaced,
      discussions: replaced,
      reminders: replaced,
      mealPlanPreferences: replaced,
    },
  },
  Tasks: { fields: { taskSchedule: replaced, users: replaced } },
  Discussion: {
    fields: {
      users: replaced,
      dailyPlanItems: replaced,
      userFamilyDuties: replaced,
      educationVideos: replaced,
    },
  },
  Query: {
    fields: {
      tasks: keyedByGivenArgs,
      taskSchedules: keyedByGivenArgs,
      dailyPlanItems: keyedByGivenArgs,
      userFamilyDuties: keyedByGivenArgs,
      discussions: knownByChats,
      task: knownById('Tasks'),
      taskSchedule: knownById('TaskSchedule'),
      planFeed: replaced,
      topics: paged('query', 'state'),
      activities: paged('query'),
      stacks: paged('discussionId', 'query'),
      // A subfolder is known from its folder.
      stack: (known, { args, toReference }) =>
        known ?? toReference({ __typename: 'Stack', id: args?.stackId }),
      todos: paged('query', 'startDate', 'endDate'),
      listItems: paged('query', 'first'),
      tarvoUpdates: paged('query'),
    },
  },
};

export const cache = new InMemoryCache({ typePolicies, possibleTypes });
