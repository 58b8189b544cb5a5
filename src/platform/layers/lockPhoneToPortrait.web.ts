/** A page can't hold the screen's orientation. */
export function lockPhoneToPortrait(): void {}
