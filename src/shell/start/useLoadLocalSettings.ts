import { useState } from 'react';
import { loadLocalSettings } from '@/core/state/settings';

export function useLoadLocalSettings() {
  const [loading, setLoading] = useState(true);
  const refetch = async () => {
    await loadLocalSettings();
    setLoading(false);
  };
  return { loading, refetch };
}
