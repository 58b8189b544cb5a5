import Storage from 'expo-sqlite/kv-store';

let isOpen = false;
/** Opened by both kinds of calls at once, it would begin one transaction inside another, and fail. */
function opened(): typeof Storage {
  if (!isOpen) Storage.getLengthSync();
  isOpen = true;
  return Storage;
}

export const getItem = async (key: string): Promise<string | null> => opened().getItemAsync(key);
/** Writes beside the app's own work, however long the value is. */
export const setItem = async (key: string, value: string): Promise<void> => opened().setItemAsync(key, value);
export const deleteItem = async (key: string): Promise<void> => void (await opened().removeItemAsync(key));

export const getItemSync = (key: string): string | null => opened().getItemSync(key);
export const setItemSync = (key: string, value: string): void => opened().setItemSync(key, value);
export const deleteItemSync = (key: string): void => void opened().removeItemSync(key);
export const allKeys = (): string[] => opened().getAllKeysSync();
