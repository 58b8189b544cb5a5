import type { ReactNode } from 'react';
import { ToolHeader } from '@/shared/components/headers/ToolHeader';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { textVariants } from '@/shared/components/theme/variants';
import { ListName } from '../listScreen/ListName';
import { ListItemInput } from '../quickAdd/ListItemInput';
import { useCloseWhenDeleted } from './useCloseWhenDeleted';
import type { ListTool } from './useListTool';
import { useNavigateToAIPrompt } from './useNavigateToAIPrompt';

interface ListToolScreenProps {
  tool: ListTool;
  onItemAdded?: ((name: string) => void) | undefined;
  onPressOptions: () => void;
  /** The list itself, and menus. */
  children: ReactNode;
}

const NAME_HEIGHT = textVariants['headline-l'].lineHeight + textVariants.default.lineHeight;

/** What the screens of all list tools share: the header, the list's name and the field for new items. */
export function ListToolScreen({ tool, onItemAdded, onPressOptions, children }: ListToolScreenProps) {
  const { listId, listType, name, discussion, autofocus } = tool;
  useScreenHeader(<ToolHeader onPressOptions={onPressOptions} />);
  useNavigateToAIPrompt(listType);
  useCloseWhenDeleted(listId, discussion?.id);
  return (
    <Box flex={1} backgroundColor="white">
      <SurfaceAwareContainer minHeight={NAME_HEIGHT}>
        {name !== undefined && <ListName name={name} listId={listId} listType={listType} />}
      </SurfaceAwareContainer>
      <ListItemInput
        discussionId={discussion?.id}
        listId={listId}
        listType={listType}
        autofocus={autofocus}
        onItemAdded={({ name }) => onItemAdded?.(name)}
      />
      {children}
    </Box>
  );
}
