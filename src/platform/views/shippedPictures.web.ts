/** A browser fetches a picture when it is first shown: nobody waits for all of them. */
export async function readPictures(): Promise<void> {}

/** One after the other, behind whatever else is under way: they then show without a connection, too. */
export async function fetchPictures(pictures: readonly unknown[]): Promise<void> {
  for (const picture of pictures) {
    const image = new Image();
    image.fetchPriority = 'low';
    await new Promise((next) => {
      image.onload = next;
      image.onerror = next;
      image.src = String(picture);
    });
  }
}
