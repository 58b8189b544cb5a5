// The pages of a pager are whole numbers: days and months, counted across years.
import { addDays, differenceInCalendarDays } from 'date-fns';

const FIRST_DAY = new Date(2000, 0, 1);

export const dayNumber = (date: Date): number => differenceInCalendarDays(date, FIRST_DAY);

export const dayOfNumber = (number: number): Date => addDays(FIRST_DAY, number);

export const monthNumber = (date: Date): number => date.getFullYear() * 12 + date.getMonth();

export const firstDayOfMonth = (month: number): Date => new Date(Math.floor(month / 12), month % 12, 1);
