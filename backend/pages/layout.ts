import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

export const FONT_PATH = '/fonts/red-hat-display.ttf';

// The font, colours and corners of the app.
const STYLE = `
@font-face { font-family: 'Red Hat Display'; src: url('${FONT_PATH}'); font-weight: 300 900; font-display: swap; }
:root { color-scheme: light; --ink: #262626; --soft: #59544b; --line: #e3e3e3; --teal: #0f7285;
  --button: #16a1bb; }
* { box-sizing: border-box; }
body { margin: 0; min-height: 100vh; min-height: 100dvh; display: grid; place-items: center; padding: 24px 20px;
  background: #fff; color: var(--ink); font: 16px/1.5 'Red Hat Display', system-ui, sans-serif; }
main { width: 100%; max-width: 400px; }
main.wide { max-width: 640px; align-self: start; }
.logo { margin-bottom: 28px; }
h1 { margin: 0 0 6px; font-size: 28px; line-height: 1.2; letter-spacing: -0.01em; }
h2 { margin: 28px 0 4px; font-size: 18px; }
p { margin: 0 0 20px; color: var(--soft); }
a { color: var(--teal); font-weight: 600; text-underline-offset: 3px; }
label { display: block; margin-bottom: 14px; font-weight: 600; font-size: 14px; }
input { display: block; width: 100%; margin-top: 6px; padding: 13px 14px; border: 1px solid #989899; border-radius: 8px;
  background: #fff; color: inherit; font: inherit; font-size: 16px; font-weight: 500; }
button { width: 100%; padding: 14px 16px; border: 0; border-radius: 8px; background: var(--button); color: #fff;
  font: inherit; font-weight: 500; cursor: pointer; }
button:hover { filter: brightness(0.94); }
:is(input, button, a):focus-visible { outline: 3px solid #16a1bb; outline-offset: 2px; }
.quiet { margin-top: 12px; background: #e8f6f8; color: var(--teal); }
.choice { display: flex; align-items: flex-start; gap: 12px; font-size: 16px; }
.choice input { flex: none; width: 20px; height: 20px; margin: 2px 0 0; }
.choice small { display: block; color: var(--soft); font-weight: 400; font-size: 14px; }
.error { padding: 12px 14px; border-radius: 8px; background: #fdece8; color: #9c2108; }
.people { display: grid; gap: 8px; margin: 0 0 28px; padding: 0; list-style: none; }
.people button { display: flex; align-items: center; gap: 14px; padding: 10px 14px; border: 1px solid var(--line);
  background: #fff; color: inherit; text-align: left; font-weight: 600; }
.people i { flex: none; display: grid; place-items: center; width: 40px; height: 40px; border-radius: 50%;
  font-style: normal; font-weight: 700; }
.people small { display: block; color: var(--soft); font-weight: 400; font-size: 14px; }
.or { display: flex; align-items: center; gap: 12px; margin-bottom: 20px; color: var(--soft); font-size: 14px; }
.or::before, .or::after { content: ''; flex: 1; border-top: 1px solid var(--line); }
.foot { margin: 20px 0 0; text-align: center; font-size: 15px; }
.mail { padding: 16px 18px; margin-bottom: 10px; border: 1px solid var(--line); border-radius: 14px; background: #fff; }
.mail strong { font-size: 26px; letter-spacing: 0.14em; }
.mail small { display: block; color: var(--soft); }
`;

const LOGO = readFileSync(join(import.meta.dirname, '../../src/assets/icons/TarvoLogo.svg'), 'utf8');

export const pageLayout = (title: string, content: string, wide = false) => `<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)} · Tarvo</title><style>${STYLE}</style></head>
<body><main${wide ? ' class="wide"' : ''}><div class="logo" role="img" aria-label="Tarvo">${LOGO}</div>${content}</main></body></html>`;
