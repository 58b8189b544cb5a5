/** In a browser a button is pressed, and a link to the page in view is the current one. */
export const chosenState = (isChosen: boolean | undefined, isPage = false) =>
  isPage ? { 'aria-current': isChosen ? 'page' : undefined } : { 'aria-pressed': isChosen };
