export const trimTitle = (emoji: string | null | undefined, name: string | null | undefined): string =>
  (emoji ? `${emoji} ${name ?? ''}` : (name ?? '')).trim();
