/** Nobody else writes to the store of an app. */
export function watchStored(_onChange: (key: string) => void): void {}

export function startOver(): void {}
