/** A browser's window counts by its width when the app started. */
export const isTablet = window.innerWidth >= 600;
