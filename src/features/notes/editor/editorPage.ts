import { customFonts, defaultCustomFont, defaultCustomStyles } from '@/core/config/editorStyles';
import { bridgeScript, editorScript, editorStyles } from './pageSources.generated';

const fonts = customFonts.map(({ css }) => css).join('\n');

export const editorPage = `<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Note</title>
<style>${editorStyles}
${fonts}
html, body, #editor { height: 100%; margin: 0; }
#editor { font-family: '${defaultCustomFont}', sans-serif; scrollbar-width: none; }
img { max-width: 100%; }
${defaultCustomStyles}</style></head>
<body><div id="editor" aria-label="Note"></div><script>${editorScript}</script><script>${bridgeScript}</script></body></html>`;
