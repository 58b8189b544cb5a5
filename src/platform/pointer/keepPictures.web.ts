/** A browser would drag a picture out of the page: what the picture lies on is to be moved instead. */
export function keepPictures(): void {
  window.addEventListener('dragstart', (event) => {
    if (event.target instanceof HTMLImageElement) event.preventDefault();
  });
}
