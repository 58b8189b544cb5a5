export const nextRowId = (rows: readonly { id: string }[]): string =>
  String(Math.max(-1, ...rows.map(({ id }) => Number.parseInt(id, 10))) + 1);
