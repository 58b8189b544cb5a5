/** Counts months across years. */
export const monthNumber = (date: Date): number => date.getFullYear() * 12 + date.getMonth();

export const firstDayOfMonth = (month: number): Date => new Date(Math.floor(month / 12), month % 12, 1);
