export const getItemSync = (key: string): string | null => localStorage.getItem(key);
export const setItemSync = (key: string, value: string): void => localStorage.setItem(key, value);
export const deleteItemSync = (key: string): void => localStorage.removeItem(key);
export const allKeys = (): string[] => Object.keys(localStorage);

export const getItem = async (key: string): Promise<string | null> => getItemSync(key);
export const setItem = async (key: string, value: string): Promise<void> => setItemSync(key, value);
export const deleteItem = async (key: string): Promise<void> => deleteItemSync(key);
