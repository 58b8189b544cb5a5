import type { ReactNode } from 'react';
import { ToolHeader } from '@/design/headers/ToolHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { useCloseWhenGone } from '@/design/toasts/useCloseWhenGone';
import { useFollowTool } from '@/features/tools/useFollowTool';
import { ListName } from '../listScreen/ListName';
import { ListItemInput } from '../quickAdd/ListItemInput';
import type { ListTool } from './useListTool';
import { useNavigateToAIPrompt } from './useNavigateToAIPrompt';

interface ListToolScreenProps {
  tool: ListTool;
  onItemAdded?: ((name: string) => void) | undefined;
  onPressOptions: () => void;
  /** The list itself, and menus. */
  children: ReactNode;
}

/** What the screens of all list tools share: the header, the list's name and the field for new items. */
export function ListToolScreen({ tool, onItemAdded, onPressOptions, children }: ListToolScreenProps) {
  const { listId, listType, name, discussion, autofocus } = tool;
  useScreenHeader(<ToolHeader onPressOptions={onPressOptions} />);
  useNavigateToAIPrompt(listType);
  useCloseWhenGone(tool.error);
  useFollowTool(tool.list);
  return (
    <Box flex={1} backgroundColor="white">
      <SurfaceAwareContainer>
        <ListName name={name} listId={listId} listType={listType} />
      </SurfaceAwareContainer>
      <ListItemInput
        discussionId={discussion?.id}
        listId={listId}
        listType={listType}
        listName={name}
        autofocus={autofocus}
        onItemAdded={({ name }) => onItemAdded?.(name)}
      />
      {children}
    </Box>
  );
}
