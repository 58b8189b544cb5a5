import { useEffect, useState } from 'react';
import { findLocation, type Prediction } from './placeRequests';

const PAUSE_MS = 500;

/** Searches once nobody has typed for a moment. An answer to an older text doesn't count. */
export function useFindPlaces() {
  const [text, setText] = useState<string>();
  const [found, setFound] = useState<readonly Prediction[]>([]);
  useEffect(() => {
    if (text === undefined) return;
    let isLatest = true;
    const timer = setTimeout(async () => {
      const predictions = await findLocation(text);
      if (isLatest) setFound(predictions ?? []);
    }, PAUSE_MS);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [text]);
  return { found, search: setText };
}
