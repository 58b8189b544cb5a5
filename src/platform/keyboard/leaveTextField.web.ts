/** Whatever opens in a browser takes the focus, and the keyboard goes with it. */
export function leaveTextField(): void {}
