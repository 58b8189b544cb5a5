import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { EmojiRecord } from '@/core/state/settingsDefaults';

const LENGTH = 48;

/** The last one picked comes first. */
export function addToEmojiHistory(emoji: EmojiRecord): void {
  const others = getSettingsValue('emojiHistory').filter(({ unified }) => unified !== emoji.unified);
  saveLocalSettings({ emojiHistory: [emoji, ...others].slice(0, LENGTH) });
}
