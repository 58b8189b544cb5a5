import type { Routes } from './routes';

interface FolderParams {
  externalChatId?: string;
  listId?: string;
}

/** The folder and tool that a folder route names: itself, or in the parameters of the screen nested in it. */
export function folderOf(params: Routes['Discussion']): FolderParams {
  const nested = (params?.params ?? {}) as FolderParams;
  return {
    externalChatId: params?.externalChatId ?? nested.externalChatId,
    listId: params?.listId ?? nested.listId,
  };
}
