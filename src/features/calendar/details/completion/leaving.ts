/** Ids of the to-dos that are being ticked off here: what shows them lets the tick be seen before they go. */
export const leaving = new Set<string>();
