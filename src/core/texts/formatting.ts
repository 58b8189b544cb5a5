import { format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { reminderUnits } from '@/core/reminders/reminderUnits';
import type { NotifyType } from '@/graphql/operations.generated';

/** `value` with every key, and with `convertTexts` every text too, run through `convert`. */
function convertKeys(value: unknown, convert: (text: string) => string, convertTexts: boolean): unknown {
  if (typeof value === 'string') return convertTexts ? convert(value) : value;
  if (Array.isArray(value)) return value.map((item) => convertKeys(item, convert, convertTexts));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [convert(key), convertKeys(item, convert, convertTexts)]),
  );
}

const toCamel = (text: string) => text.replace(/_+([a-z0-9])/gi, (_, next: string) => next.toUpperCase());
const toSnake = (text: string) => text.replace(/[A-Z]+/g, (capitals) => `_${capitals.toLowerCase()}`);

export const snakeToCamelCase = <T = unknown>(value: unknown, convertTexts = false): T =>
  convertKeys(value, toCamel, convertTexts) as T;
export const camelToSnakeCase = <T = unknown>(value: unknown, convertTexts = false): T =>
  convertKeys(value, toSnake, convertTexts) as T;

interface ReminderSetting {
  notify?: boolean | null;
  notifyAmount?: number | string | null;
  notifyType?: NotifyType | null;
  startTime?: Date | string | null;
  short?: boolean;
}

export function getNotifyDescription({
  notify,
  notifyAmount,
  notifyType,
  startTime,
  short,
}: ReminderSetting): string {
  if (!notify) return 'Do not notify me';
  if (Number(notifyAmount)) {
    const { word, shortWord } = reminderUnits[notifyType ?? 'minutes'];
    return `${notifyAmount}${short ? shortWord : ` ${word}`} before`;
  }
  return `At ${format(new Date(startTime ?? Number.NaN), dateDisplayFormat.time)}`;
}

interface FolderItem {
  __typename?: string;
  type?: string | null;
  widgetType?: string | null;
}

/** The type under which a folder item is opened, or with `asStackItem` the one under which a folder keeps it. */
export function getStackItemType<T extends string = string>(item: FolderItem, asStackItem = false): T {
  if (item.__typename === 'Note') return 'Note' as T;
  if (item.__typename === 'Widget') return ((!asStackItem && item.widgetType) || 'Widget') as T;
  return (asStackItem ? 'List' : item.type) as T;
}

export function millisecondsToFormattedTime(milliseconds = 0): string {
  const seconds = Math.trunc(milliseconds / 1000);
  const minutes = Math.trunc(seconds / 60);
  const hours = Math.trunc(minutes / 60);
  const parts = [minutes % 60, seconds % 60];
  if (hours > 0) parts.unshift(hours);
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

export const upperFirst = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

export const formatNumber = (text: string): string => text.replace(/[^0-9]/g, '');

export const stringToCurrencyNumber = (value?: string | number | null): number =>
  value ? Number.parseFloat(String(value).replace(/[^0-9.]/g, '')) : 0;

export const stripHtmlTags = (text: string): string => text.replace(/<[^>]*>/g, '');

export const stripNonAlphanumeric = (text: string, replacement = '', keepFrom?: number): string =>
  text.replace(/[^a-z0-9]/gi, () => replacement).slice(keepFrom || 0);

export const inlineSwitch = <K extends PropertyKey, V>(
  key: K | null | undefined,
  table: Partial<Record<K, V>>,
) => (key == null ? undefined : table[key]);
