/** Phones go back only where a screen lets them. */
export function keepSwipes(): void {}
