// Writes the note editor's font as a module: a web view can't read the files of the app that holds it.
import { readFileSync, writeFileSync } from 'node:fs';

const font = readFileSync(new URL('../src/assets/fonts/RedHatDisplay-Variable.ttf', import.meta.url));
writeFileSync(
  new URL('../src/core/config/editorFont.generated.ts', import.meta.url),
  `export const editorFont = 'data:font/ttf;charset=utf-8;base64,${font.toString('base64')}';\n`,
);
