/** A browser fetches a picture when it is first shown: nobody waits for all of them. */
export async function preloadPictures(): Promise<void> {}
