// For the web view in which notes are written: one element `.ql-editor`, which is `.ql-blank` until it holds text.
import { editorFont } from './editorFont.generated';

export const defaultCustomFont = 'Red Hat Display';

export const customFonts = [
  {
    name: defaultCustomFont,
    css: `@font-face { font-family: '${defaultCustomFont}'; src: url('${editorFont}') format('truetype'); }`,
  },
];

export const defaultCustomStyles = `
.ql-editor { font-size: 18px; line-height: 26px; color: #262626; padding-left: 0; padding-right: 0; }
.ql-editor.ql-blank::before { left: 0; right: 0; }
.ql-editor h1 { font-size: 20px; font-weight: 500; margin-top: 0; margin-bottom: 0; padding-top: 20px; padding-bottom: 20px; }
.ql-editor ul, .ql-editor ol { margin-left: 0; padding-left: 10px; }
.ql-editor li { margin-left: 0; } /* The editor itself leaves room for the bullet or number */
`;
