import { TOOL_KINDS, type ToolKind, toolKinds } from '@/core/config/toolKinds';
import { canOpenInFolder } from '@/core/navigation/folderScreens';

export const canMakeTool = (tool: ToolKind): boolean => canOpenInFolder(TOOL_KINDS[tool].screen);

/** The tools that can be made, in the order in which they are offered. */
export const getTools = () =>
  toolKinds.filter(canMakeTool).map((id) => ({ id, name: TOOL_KINDS[id].newName }));
