import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import { formatNumber } from '@/core/texts/formatting';

export type TextFieldType = 'email' | 'phone' | 'number' | 'decimal' | 'password';
type Type = TextFieldType | undefined;

const KEYBOARDS: Partial<Record<TextFieldType, KeyboardTypeOptions>> = {
  email: 'email-address',
  phone: 'phone-pad',
  number: 'number-pad',
  decimal: 'decimal-pad',
};

let formatPhoneNumber = (text: string) => text;
/** The rules of all countries are large: they come with the first phone field. */
export async function loadPhoneFormat(): Promise<void> {
  ({ formatPhoneNumber } = await import('@/core/texts/phoneNumbers'));
}

export const getKeyboardType = (type: Type) => type && KEYBOARDS[type];

export function getDefaultFormatter(type: Type): (text: string) => string {
  if (type === 'phone') return formatPhoneNumber;
  return type === 'number' ? formatNumber : (text) => text;
}

/** What the platform's text field should know of a type. */
export const getTypeInputs = (type: Type) =>
  ({
    keyboardType: getKeyboardType(type),
    secureTextEntry: type === 'password',
    autoCapitalize: getKeyboardType(type) ? 'none' : 'sentences',
  }) satisfies TextInputProps;

export function calculateTextFieldValue(type: Type, value: unknown) {
  if (value === undefined || value === null) return undefined;
  if (type === 'number' && Number.isNaN(Number.parseInt(String(value), 10))) return '';
  return String(value);
}
