import { useWindowDimensions } from 'react-native';

const LOW = 500;

/** What stays in sight while a day scrolls: the head, but on a phone held sideways nothing else would fit. */
export const usePinnedHead = (): number[] => (useWindowDimensions().height < LOW ? [] : [0]);
