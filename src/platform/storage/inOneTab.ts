/** An app has one window only. */
export const inOneTab = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work();
