/** One of these is drawn for a new folder. */
export const DEFAULT_EMOJIS = [
  '🏡',
  '🌻',
  '🎈',
  '🧺',
  '🚲',
  '🌈',
  '🍎',
  '📚',
  '⛵',
  '🌮',
  '🎨',
  '🌵',
] as const;
