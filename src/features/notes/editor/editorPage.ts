import { customFonts, defaultCustomFont, defaultCustomStyles } from '@/core/config/editorStyles';
import { palette } from '@/design/theme/palette';
import { bridgeScript, editorScript, editorStyles } from './pageSources.generated';

const fonts = customFonts.map(({ css }) => css).join('\n');

export const editorPage = `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Note</title>
<style>${editorStyles}
${fonts}
html, body, #editor { height: 100%; margin: 0; }
#editor { font-family: '${defaultCustomFont}', sans-serif; }
.ql-editor { scrollbar-width: none; }
img { display: block; max-width: 100%; max-height: 80vh; }
.ql-editor :is(h2, h3, h4, h5, h6) { margin: 0; padding: 12px 0; font-size: 18px; font-weight: 500; }
.ql-editor blockquote { margin: 8px 0; padding-left: 12px; border-left: 4px solid ${palette.almond}; }
${defaultCustomStyles}</style></head>
<body><div id="editor" aria-label="Note"></div><script>${editorScript}</script><script>${bridgeScript}</script></body></html>`;
