export const DEFAULT_OPTIONS_TITLE = 'Options';
export const DEFAULT_CONFIRM_TITLE = 'Are you positive?';
export const DEFAULT_ESCAPE_TEXT = 'Cancel';

/** What a confirmation says, given what is about to happen: "delete this recipe". */
export function formatDestructiveActionCopy(action: string, confirmAction?: string) {
  return {
    subtitle: `Once you ${action} it's gone for good, there's no turning back.`,
    confirmText: `Yes, ${confirmAction || action}`,
    escapeText: DEFAULT_ESCAPE_TEXT,
  };
}
