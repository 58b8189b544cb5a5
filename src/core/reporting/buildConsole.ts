import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

const lines: string[] = [];

/** A log that a debug screen can show on the device itself. */
export const buildConsole = {
  async log(...values: unknown[]): Promise<string> {
    const line = `[${format(new Date(), dateDisplayFormat.time)}]${values.map((value) => ` ${value}`).join('')}\n`;
    lines.push(line);
    console.log(...values);
    return line;
  },
  read: (): readonly string[] => lines,
  expand: (value: unknown): void => console.log(JSON.stringify(value, null, 2)),
};
