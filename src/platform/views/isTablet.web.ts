/** A browser's window counts by its size when the app started; a phone held sideways stays a phone. */
export const isTablet = window.innerWidth >= 600 && window.innerHeight >= 480;
