/** Phones know by themselves how their controls are used with a keyboard. */
export function helpKeyboard(): void {}
