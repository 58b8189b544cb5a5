/** Phones carry no pictures away. */
export function keepPictures(): void {}
