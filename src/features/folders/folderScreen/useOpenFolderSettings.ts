import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useDiscussionByExternalChatId } from '../data/folderLookups';

/** What opens the settings of the folder on screen; nothing where there are none. */
export function useOpenFolderSettings(): (() => void) | undefined {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { externalChatId } = useDiscussionByExternalChatId();
  const canOpen = useCanOpen();
  if (!externalChatId || !canOpen('FolderForm')) return undefined;
  return () => navigation.navigate('FolderForm', { screen: 'EditFolder', params: { externalChatId } });
}
