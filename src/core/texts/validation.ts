const LOCAL_PART = "[a-z0-9!#$%&'*+\\-/=?^_{|}~`]+";
const EMAIL = new RegExp(
  `^${LOCAL_PART}(\\.${LOCAL_PART})*@(\\[\\d{1,3}(\\.\\d{1,3}){3}\\]|(?!-)([a-z0-9-]+\\.)+[a-z]{2,})$`,
  'i',
);

export const isValidEmail = (text: string): boolean => EMAIL.test(text);

export function isValidUrl(text: string): boolean {
  try {
    return Boolean(new URL(text));
  } catch {
    return false;
  }
}

/** Only these are safe to open when somebody else has written them. */
export const isWebAddress = (text: string): boolean => /^https?:\/\//i.test(text) && isValidUrl(text);
