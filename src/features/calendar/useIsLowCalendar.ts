import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT } from '@/core/config/constants';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { HOUR_HEIGHT } from './dayGrid/gridSizes';
import { FLOATING_FOOTER_HEIGHT } from './footerSizes';

/** Header, strip and people above the hours, with nothing left out. */
const ABOVE_HOURS = 400;
const LEAST_HEIGHT = ABOVE_HOURS + 2 * HOUR_HEIGHT + FLOATING_FOOTER_HEIGHT + DASHBOARD_BOTTOM_TAB_BAR_HEIGHT;

/** On a laptop or in a phone's browser: what stands above the hours moves together, so that two of them are in sight. */
export const useIsLowCalendar = (): boolean => useWindowDimensions().height < LEAST_HEIGHT;
