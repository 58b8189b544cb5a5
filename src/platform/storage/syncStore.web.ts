export const getItem = (key: string): string | null => localStorage.getItem(key);
export const setItem = (key: string, value: string): void => localStorage.setItem(key, value);
export const deleteItem = (key: string): void => localStorage.removeItem(key);
export const allKeys = (): string[] => Object.keys(localStorage);
