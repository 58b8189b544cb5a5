import Storage from 'expo-sqlite/kv-store';

export const getItem = (key: string): string | null => Storage.getItemSync(key);
export const setItem = (key: string, value: string): void => Storage.setItemSync(key, value);
export const deleteItem = (key: string): void => void Storage.removeItemSync(key);
export const allKeys = (): string[] => Storage.getAllKeysSync();
