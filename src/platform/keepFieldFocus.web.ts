/** Inputs of a view: pressing its buttons doesn't take the focus from the text field that is typed into. */
export const keepFieldFocus = {
  onMouseDown(event: MouseEvent) {
    if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
  },
};
