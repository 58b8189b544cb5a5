/** What a long list needs so that keys go on scrolling it. Phones need nothing. */
export const useKeptFocus = () => ({});
