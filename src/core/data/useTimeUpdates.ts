import { useEffect } from 'react';
import { useNextDay } from '@/core/state/useNextDay';
import { cache } from './cache';
import { tellChange } from './changes';
import { forgetFarDays } from './forgetFarDays';

/** The least time for which the addresses of private pictures work. */
const ADDRESSES_LAST_MS = 12 * 3_600_000;

/** By then it is the next day on the server too, should its clock be slow. */
const CLOCKS_DIFFER_MS = 5000;

/** Reads anew what time alone has changed: on a tablet that hangs on the wall nothing else may happen for long. */
export function useTimeUpdates(): void {
  useNextDay(() => {
    forgetFarDays(cache);
    // What is asked for by the name of its days goes on with them, and so do lists of repeating to-dos.
    setTimeout(tellChange, CLOCKS_DIFFER_MS);
  });
  useEffect(() => {
    const timer = setInterval(() => tellChange(), ADDRESSES_LAST_MS / 2);
    return () => clearInterval(timer);
  }, []);
}
