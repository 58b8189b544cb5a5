import { useState } from 'react';
import { loadLocalSettings } from '@/app/state/settings';

export function useLoadLocalSettings() {
  const [loading, setLoading] = useState(true);
  const refetch = async () => {
    await loadLocalSettings();
    setLoading(false);
  };
  return { loading, refetch };
}
