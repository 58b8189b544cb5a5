/** Phones have all that the app needs. */
export function provideCrypto(): void {}
