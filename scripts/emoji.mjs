// Trims the emoji data set to what the picker shows and searches. Run it after an update of emoji-datasource:
//   node scripts/emoji.mjs
import { readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
// Phones that are some years old can't draw newer ones.
const NEWEST = 15;
// What people call them.
const MORE_WORDS = { house: ['home'], house_with_garden: ['home'] };

const all = JSON.parse(readFileSync(`${root}node_modules/emoji-datasource/emoji.json`, 'utf8'));
const groups = new Map();
for (const emoji of all.toSorted((a, b) => a.sort_order - b.sort_order)) {
  if (emoji.category === 'Component' || emoji.obsoleted_by || Number(emoji.added_in) > NEWEST) continue;
  const line = [
    emoji.unified,
    [...emoji.short_names, ...(MORE_WORDS[emoji.short_name] ?? [])].join(' '),
    emoji.name.toLowerCase(),
  ].join('|');
  groups.set(emoji.category, [...(groups.get(emoji.category) ?? []), line]);
}
const text = [...groups].map(([name, lines]) => `# ${name}\n${lines.join('\n')}`).join('\n');
writeFileSync(
  `${root}src/design/pickers/emojiLines.ts`,
  `// Written by scripts/emoji.mjs: the code, the search words and the name of each emoji.\nexport const emojiLines = \`${text}\`;\n`,
);
