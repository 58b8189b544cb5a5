const USUAL_SIZE = 16;
const wanted = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / USUAL_SIZE || 1;

export const textScale = (limit: number): number => Math.min(wanted, limit);
