// Turns the drawings of src/assets/icons into the table that `Icon` draws from. Run it after changing one:
//   node scripts/icons.mjs
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const drawings = join(root, 'src/assets/icons');
const outlines = join(root, 'node_modules/@phosphor-icons/core/assets');

const attributes = (tag) =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map((match) => match.slice(1)));

function pathData(tag, own) {
  if (tag === 'path') return own.d;
  if (tag === 'circle') {
    const [x, y, r] = [own.cx, own.cy, own.r].map(Number);
    return `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
  }
  const [x, y, w, h, r = 0] = [own.x, own.y, own.width, own.height, own.rx ?? 0].map(Number);
  const corner = (dx, dy) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return `M${x + r} ${y}h${w - 2 * r}${corner(r, r)}v${h - 2 * r}${corner(-r, r)}h${2 * r - w}${corner(-r, -r)}v${2 * r - h}${corner(r, -r)}z`;
}

/** Reads what our drawings use: paths, circles and rectangles, each filled or drawn as a line. */
function read(file, natural) {
  const svg = readFileSync(file, 'utf8');
  const frame = attributes(svg.match(/<svg[^>]*>/)[0]);
  const fills = [];
  const lines = {};
  for (const [, tag, text] of svg.matchAll(/<(path|circle|rect)\b([^>]*)>/g)) {
    const own = { ...frame, ...attributes(text) };
    const d = pathData(tag, own);
    if (own.fill !== 'none') fills.push(d);
    if (own.stroke && own.stroke !== 'none')
      lines[own['stroke-width']] = (lines[own['stroke-width']] ?? '') + d;
  }
  const size = natural ?? [Number(frame.width ?? 24), Number(frame.height ?? 24)];
  const simple =
    frame.viewBox === '0 0 256 256' && size[0] === 24 && size[1] === 24 && !Object.keys(lines).length;
  if (simple) return fills.join('');
  return {
    size,
    box: frame.viewBox,
    ...(fills.length && { fill: fills.join('') }),
    ...(Object.keys(lines).length && { lines }),
  };
}

const glyphs = {};
for (const [name, value] of Object.entries(
  JSON.parse(readFileSync(join(drawings, 'phosphor.json'), 'utf8')),
)) {
  const [outline, size = 24] = [value].flat();
  const weight = /-(bold|fill|light)$/.exec(outline)?.[1] ?? 'regular';
  glyphs[name] = read(join(outlines, weight, `${outline}.svg`), [size, size]);
}
for (const file of readdirSync(drawings).filter((file) => file.endsWith('.svg')))
  glyphs[basename(file, '.svg')] = read(join(drawings, file));

const entries = Object.entries(glyphs).sort(([a], [b]) => (a < b ? -1 : 1));
const code = `// Made by scripts/icons.mjs from the drawings in src/assets/icons: change those.
// A text is a filled outline on a grid of 256, 24 points large.
export const glyphs = {
${entries.map(([name, glyph]) => `  ${name}: ${JSON.stringify(glyph)},`).join('\n')}
};
`;
writeFileSync(join(root, 'src/design/icons/glyphs.ts'), code);
console.log(`${entries.length} glyphs, ${Math.round(code.length / 1024)} KB`);
