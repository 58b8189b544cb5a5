export interface OfferedFile {
  uri: string;
  name: string;
  size: number;
  mimeType: string;
}

/** Phones hand files over by their pickers only. */
export const onOfferedFiles =
  (_take: (files: OfferedFile[]) => void): (() => void) =>
  () => {};
