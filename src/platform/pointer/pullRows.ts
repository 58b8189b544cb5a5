/** Rows follow a finger by themselves. */
export function pullRows(): void {}
