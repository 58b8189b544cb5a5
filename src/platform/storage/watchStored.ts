/** Nobody else writes to the store of an app. */
export function watchStored(_key: string, _onChange: () => void): void {}

export function startOver(): void {}
