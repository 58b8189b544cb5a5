// A browser has no encrypted store; like every web app, this one keeps its token in the page's own storage.
export const getItem = async (key: string) => localStorage.getItem(key);
export const setItem = async (key: string, value: string) => localStorage.setItem(key, value);
export const deleteItem = async (key: string) => localStorage.removeItem(key);
