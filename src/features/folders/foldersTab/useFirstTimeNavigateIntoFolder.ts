import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { deleteItem, getItem } from '@/core/state/storage';

const KEY = 'externalChatIdFromOnboarding';

/** Opens, once, the folder that somebody's first steps led to. */
export function useFirstTimeNavigateIntoFolder() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const openOnce = useEffectEvent(async () => {
    const externalChatId = await getItem(KEY);
    if (!externalChatId) return;
    await deleteItem(KEY);
    navigation.navigate('Discussion', { externalChatId });
  });
  useEffect(() => {
    openOnce().catch(sendError);
  }, []);
}
