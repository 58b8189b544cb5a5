const values = new Map<string, string>();

/** Stands in for the store in SQLite. */
export default {
  getItemSync: (key: string) => values.get(key) ?? null,
  setItemSync: (key: string, value: string) => void values.set(key, value),
  removeItemSync: (key: string) => values.delete(key),
  getAllKeysSync: () => [...values.keys()],
  getLengthSync: () => values.size,
  getItemAsync: async (key: string) => values.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void values.set(key, value),
  removeItemAsync: async (key: string) => values.delete(key),
};
