interface ChosenState {
  'aria-selected'?: boolean | undefined;
}

/** Lets a screen reader say that a button is chosen or switched on. */
export const chosenState = (isChosen: boolean | undefined, _isPage = false): ChosenState => ({
  'aria-selected': isChosen,
});
