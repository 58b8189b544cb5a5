import { addMinutes, startOfMinute } from 'date-fns';
import { useSyncExternalStore } from 'react';
import { atEachStart } from './atEachStart';

const minute = () => startOfMinute(new Date()).getTime();
const subscribe = atEachStart((now) => startOfMinute(addMinutes(now, 1)));

/** When the present minute began, in milliseconds; drawn anew with each. */
export const useMinute = (): number => useSyncExternalStore(subscribe, minute);
