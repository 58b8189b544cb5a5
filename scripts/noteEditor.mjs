// Writes what the page of the note editor is made of as modules: a web view can't read the files of the app that holds
// it.
import { readFileSync, writeFileSync } from 'node:fs';

const read = (path, encoding = 'utf8') => readFileSync(new URL(`../${path}`, import.meta.url), encoding);
const write = (path, code) => writeFileSync(new URL(`../${path}`, import.meta.url), code);

const font = read('src/assets/fonts/RedHatDisplay-Variable.ttf', 'base64');
write(
  'src/core/config/editorFont.generated.ts',
  `export const editorFont = 'data:font/ttf;charset=utf-8;base64,${font}';\n`,
);

const texts = {
  editorScript: read('node_modules/quill/dist/quill.js').replace(/\n\/\/# sourceMappingURL.*/, ''),
  editorStyles: read('node_modules/quill/dist/quill.core.css').replace(/\n?\/\*# sourceMappingURL.*/, ''),
  bridgeScript: read('src/features/notes/editor/bridge.web.js'),
};
write(
  'src/features/notes/editor/pageSources.generated.ts',
  Object.entries(texts)
    // In a page, the end of a script stands wherever it is written.
    .map(
      ([name, text]) =>
        `export const ${name} = ${JSON.stringify(text.replaceAll('</script', '<\\/script'))};\n`,
    )
    .join(''),
);
