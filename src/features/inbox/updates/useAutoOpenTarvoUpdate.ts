import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';

/** Opens the update that a link to the Inbox names. */
export function useAutoOpenTarvoUpdate(): void {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const params = useRoute().params as { tarvo_update_id?: string } | undefined;
  const id = params?.tarvo_update_id;
  const open = useEffectEvent((wanted: string) => {
    navigation.navigate('TarvoUpdateDetails', { id: wanted });
    Analytics.track('tap_tarvo_update', { id: wanted });
  });
  useEffect(() => {
    if (id) open(id);
  }, [id]);
}
