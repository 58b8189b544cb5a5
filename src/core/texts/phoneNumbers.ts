import { type CountryCode, parsePhoneNumberWithError, validatePhoneNumberLength } from 'libphonenumber-js';
import { phoneNumberRx } from './phoneNumberRx';

export function isValidPhoneNumber(text: string, region: CountryCode = 'US'): boolean {
  if (!text || validatePhoneNumberLength(text, region)) return false;
  try {
    return parsePhoneNumberWithError(text, region).isValid();
  } catch {
    return false;
  }
}

export const formatPhoneNumber = (text: string): string =>
  isValidPhoneNumber(text) ? parsePhoneNumberWithError(text, 'US').formatInternational() : text;

/** Marks each phone number so that the text component makes a link of it. */
export const linkPhoneNumbersInString = (text: string): string =>
  text.replace(phoneNumberRx, (match) => match.replace(/^ */, '$&tel://'));
