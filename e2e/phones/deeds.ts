/** What the walk writes on its way, and where: the server has to have it in the end. */
export const DEEDS = {
  message: 'Written on a phone',
  event: 'Planned on a phone',
  todo: 'To do on a phone',
  expense: 'Bought on a phone',
} as const;
