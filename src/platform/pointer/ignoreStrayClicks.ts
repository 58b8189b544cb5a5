/** Screens slide in on phones: the second tap of a double tap still meets the one that it was meant for. */
export function ignoreStrayClicks(): void {}

export function ignoreNextTapHere(): void {}
