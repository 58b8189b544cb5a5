import type { CodegenConfig } from '@graphql-codegen/cli';

const config: CodegenConfig = {
  schema: 'backend/domains/**/*.graphql',
  documents: ['src/graphql/*.graphql'],
  config: {
    scalars: { ID: 'string', ISO8601Date: 'string', ISO8601DateTime: 'string' },
    useTypeImports: true,
  },
  generates: {
    'backend/enums.generated.ts': {
      plugins: ['typescript'],
      config: { enumsAsTypes: true, onlyEnums: true },
    },
    'backend/types.generated.ts': {
      plugins: ['typescript', 'typescript-resolvers'],
      config: {
        enumsAsTypes: true,
        maybeValue: 'T | null | undefined',
        contextType: './context.ts#Context',
        mapperTypeSuffix: 'Record',
        mappers: {
          Activity: './records.ts#ActivityRecord',
          AuthenticatedUser: './records.ts#Person',
          CheckList: './records.ts#ListRecord',
          CollaboratingUser: './records.ts#Person',
          DailyPlanItem: './records.ts#EventRecord',
          Discussion: './records.ts#Folder',
          DiscussionMetaInfo: './records.ts#Folder',
          EventList: './records.ts#ListRecord',
          ExpenseList: './records.ts#ListRecord',
          ExternalCalendar: './records.ts#OutsideCalendar',
          ExternalCalendarAccount: './records.ts#CalendarAccount',
          Family: './records.ts#FamilyRecord',
          GoogleAccount: './records.ts#CalendarAccount',
          InternalGoogleCalendar: './records.ts#OutsideCalendar',
          InviteToken: './records.ts#Invite',
          MealPlan: './records.ts#ListRecord',
          Note: './records.ts#NoteRecord',
          PendingRecipeListItem: './records.ts#PendingRecipe',
          RecipeCollection: './records.ts#ListRecord',
          RecipeListItem: './records.ts#Item',
          Section: './records.ts#SectionRecord',
          ShoppingList: './records.ts#ListRecord',
          Stack: './records.ts#StackRecord',
          TarvoUpdate: './records.ts#UpdateRecord',
          TaskList: './records.ts#ListRecord',
          TaskSchedule: './records.ts#Schedule',
          Tasks: './records.ts#Item',
          User: './records.ts#Person',
          UserFamilyDuty: './records.ts#EventSeries',
          Widget: './records.ts#WidgetRecord',
        },
      },
    },
    'src/graphql/operations.generated.ts': {
      plugins: ['typescript-operations', './codegen-documents.ts'],
      config: { enumsAsConst: true },
    },
    'src/graphql/possibleTypes.generated.ts': { plugins: ['./codegen-unions.ts'] },
  },
};
export default config;
