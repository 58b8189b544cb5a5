import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Routes } from '@/core/navigation/routes';

interface Tool {
  discussion?: { externalChatId: string | null } | null;
}

/**
 * For the screen of a tool: its route names the folder in which the tool lies by now. Somebody may move it while it is
 * open, and what led here may be older than that.
 */
export function useFollowTool(tool: Tool | null | undefined): void {
  const navigation = useNavigation<NavigationProp<Routes, 'TodoList'>>();
  const { externalChatId } = (useRoute().params ?? {}) as { externalChatId?: string };
  const home = tool?.discussion?.externalChatId;
  useEffect(() => {
    if (home && home !== externalChatId) navigation.setParams({ externalChatId: home });
  }, [home, externalChatId, navigation]);
}
