/** On phones a press beside a text field leaves its focus alone. */
export const keepFieldFocus = {};
