import { format, parseISO } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { ForecastMap } from '../forecastRecords';
import type { ForecastRowData } from './ForecastList';

const { abbreviatedDayOfTheWeek, dayNumber, hour12FormatPlusAmPm } = dateDisplayFormat;

/** Every moment of the map with the texts of its row. Its keys are local times. */
const rowsOf = (map: ForecastMap | undefined, describe: (time: Date) => ForecastRowData['row']) =>
  Object.entries(map ?? {})
    .filter(([key]) => key !== 'default')
    .map(([key, forecast]) => ({ ...forecast, key, row: describe(parseISO(key)) }));

export const hourRowsOf = (map: ForecastMap | undefined): ForecastRowData[] =>
  rowsOf(map, (time) => ({
    title: format(time, abbreviatedDayOfTheWeek),
    content: format(time, hour12FormatPlusAmPm),
  }));

export const dayRowsOf = (map: ForecastMap | undefined, firstDay: string): ForecastRowData[] =>
  rowsOf(map, (time) => ({
    title: format(time, abbreviatedDayOfTheWeek).toUpperCase(),
    content: format(time, dayNumber),
  })).filter(({ key }) => key >= firstDay);
