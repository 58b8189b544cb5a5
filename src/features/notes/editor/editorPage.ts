import { customFonts, defaultCustomFont, defaultCustomStyles } from '@/core/config/editorStyles';
import { palette } from '@/design/theme/palette';
import { bridgeScript, editorScript, editorStyles } from './pageSources.generated';

const fonts = customFonts.map(({ css }) => css).join('\n');

/** In units that follow the size of letters that a browser is set to. */
const styles = defaultCustomStyles.replace(
  /(font-size|line-height): (\d+)px/g,
  (_, name, size) => `${name}: ${size / 16}rem`,
);

/** Lists within lists; the editor's own steps are too wide for a phone. */
const indents = [1, 2, 3, 4, 5, 6, 7, 8].map(
  (level) =>
    `.ql-editor li.ql-indent-${level}:not(.ql-direction-rtl) { padding-left: ${1.5 * (level + 1)}em; }`,
);

export const editorPage = `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Note</title>
<style>${editorStyles}
${fonts}
html, body, #editor { height: 100%; margin: 0; }
#editor { font-family: '${defaultCustomFont}', sans-serif; }
.ql-editor { scrollbar-width: none; }
.ql-editor a { color: ${palette.blue}; }
img { display: block; max-width: 100%; max-height: 80vh; }
.ql-editor :is(h2, h3, h4, h5, h6) { margin: 0; padding: 12px 0; font-size: 1em; font-weight: 500; }
.ql-editor blockquote { margin: 8px 0; padding-left: 12px; border-left: 4px solid ${palette.almond}; }
${indents.join('\n')}
${styles}</style></head>
<body><div id="editor" aria-label="Note"></div><script>${editorScript}</script><script>${bridgeScript}</script></body></html>`;
