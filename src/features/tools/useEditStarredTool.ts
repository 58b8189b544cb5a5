import { Analytics } from '@/core/reporting/analytics';
import { type StackItemTypeEnum, useEditPinnedToolMutation } from '@/graphql/operations.generated';

interface StarredTool {
  id: string;
  /** Its type name, or the kind of a widget. */
  type: string;
  favorite: boolean;
  /** The place among the starred tools. */
  sortOrder?: number;
}

/** Bookmarks a tool for the signed-in user, or gives a bookmarked one its place. */
export function useEditStarredTool() {
  const [editPinnedTool] = useEditPinnedToolMutation();
  const handleEditStarredTool = async ({ id, type, favorite, sortOrder }: StarredTool) => {
    const toolType = (type === 'WeatherForecast' ? 'Widget' : type) as StackItemTypeEnum;
    const result = await editPinnedTool({
      variables: { input: { toolId: id, toolType, input: { favorite, sortOrder } } },
      update(cache) {
        const identity = toolType === 'Widget' ? { id, type: 'WeatherForecast' } : { id };
        cache.modify({
          id: cache.identify({ __typename: toolType, ...identity }),
          fields: { favorite: () => favorite },
        });
      },
    });
    Analytics.track('edit_tool_favorite', { type, favorite });
    return result;
  };
  return { handleEditStarredTool };
}
