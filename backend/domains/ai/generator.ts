// Writes fitting items for a prompt from built-in lists and patterns. It is no language model.
import { createHash } from 'node:crypto';
import type { MealPreference } from '../../records.ts';
import { upperFirst } from '../folders/toolTemplate.ts';
import { shelfFor } from '../lists/shoppingCatalogue.ts';
import { type KnownRecipe, knownRecipes } from '../recipes/knownRecipes.ts';
import { allergensIn } from './allergies.ts';
import { type Subject, subjects } from './subjects.ts';

type ListKind = 'TaskList' | 'CheckList' | 'ShoppingList';

const USUAL = 8;
const MOST = 25;
const GUESTS = [
  'Grandparents',
  'Aunts and uncles',
  'Cousins',
  'Best friends',
  'Friends from school',
  'Friends from work',
  'Neighbours',
  'Godparents',
];
const FIRST_STEPS = [
  'Write down what we want',
  'Agree who does what',
  'Pick a date',
  'Collect ideas together',
  'Set a budget',
  'Get what is missing',
  'Begin with the smallest step',
  'Look back on it together',
];
const POLITE =
  "please|(can|could|would) you|help( me| us)?|(i|we)(['’]d| would)? (need|want|like|have)|to|add|everything";
const ASKING = [
  POLITE,
  "(i['’]m|we['’]re|i am|we are) (going|planning|having|hosting)|going|where (i|we) can",
  'plan(ning)?|organi[sz]e|prepare|set up|keep track of|make|create|write|build|give me|find|buy|get me',
  'an?|the|my|our|me|us|of|for|with|about|list|to-?do list|checklist|shopping list|folder|note|items?|things?|\\d+',
].join('|');
/** Where a name can end. */
const JOINT = /\s(?:for|from|with|who|where|at|and|because|so|in|on|to|that|this)\s/gi;
const LONGEST_NAME = 40;

function without(words: string, prompt: string): string {
  const opening = new RegExp(`^(${words})\\s+`, 'i');
  let text = `${prompt.trim()} `;
  while (opening.test(text)) text = text.replace(opening, '');
  return text.trim();
}

/** What the prompt is about, as short as people name a folder. */
export function topicOf(prompt: string): string {
  const asked = /[,:]\s*((?:please |can you |could you )?help (?:me|us) .*)/i.exec(prompt)?.[1] ?? prompt;
  const topic = (without(ASKING, asked).split(/[,:;.!?()\n]|\s[–-]\s/)[0] ?? '').trim();
  if (topic.length <= LONGEST_NAME) return topic;
  const ends = [...topic.matchAll(JOINT)].map(({ index }) => index).filter((end) => end <= LONGEST_NAME);
  return topic.slice(0, ends.at(-1) || topic.lastIndexOf(' ', LONGEST_NAME)).trim();
}

export const subjectOf = (text: string): Subject | undefined =>
  subjects.find(({ words }) => words.test(text));

/** The number of items a prompt asks for: "ten" guests don't count. */
function amountIn(prompt: string): number {
  const asked = /\b(\d{1,2})\s+(items?|things?|ideas?|tasks?|to-?dos?|steps?|recipes?|meals?)\b/i.exec(
    prompt,
  );
  return asked ? Math.min(MOST, Math.max(1, Number(asked[1]))) : USUAL;
}

/** A choice that depends on the prompt, in the order of the list: another prompt gets another one. */
function pick<T>(list: readonly T[], prompt: string, amount = amountIn(prompt)): T[] {
  const weight = (index: number) => createHash('sha1').update(`${prompt} ${index}`).digest('hex');
  const chosen = list
    .map((_, index) => index)
    .sort((a, b) => weight(a).localeCompare(weight(b)))
    .slice(0, amount);
  return list.filter((_, index) => chosen.includes(index));
}

/** Words that tell a sentence from the names of things, and from to-dos. */
const SENTENCE =
  /\b(i|we|you|he|she|they|it|is|are|am|was|going|has|have|needs?|starts?|who|that|both|kids?|people)\b/i;
const SENTENCE_OF_THINGS = /\b(for|in|on|at|with|from)\b/i;

/** "Milk, eggs and bread" names its items itself. */
function namedIn(prompt: string, kind: ListKind): string[] {
  const isTodos = kind === 'TaskList';
  const opening = isTodos ? POLITE : ASKING;
  const list = prompt.slice(prompt.lastIndexOf(':') + 1).replace(/( to (the|my|our) .*list)?[.!]*$/i, '');
  const names = without(opening, list)
    .split(/,|\band\b|\n/i)
    .flatMap((name) => without(opening, name) || []);
  const isName = (name: string) =>
    name.length < 40 && !SENTENCE.test(name) && (isTodos || !SENTENCE_OF_THINGS.test(name));
  const isShopping = kind !== 'ShoppingList' || names.filter(shelfFor).length * 2 >= names.length;
  return names.length > 2 && names.every(isName) && isShopping ? names : [];
}

/** What is left of an ingredient line once amount and unit are gone. */
const ingredientName = (line: string) =>
  line.replace(/^[\d/\s]+(cups?|tbsp|tsp|lb|pounds?|cans?|cloves?|slices|stalks|bunch|pieces)?\s+/i, '');

function dishesIn(prompt: string): KnownRecipe[] {
  const text = prompt.toLocaleLowerCase();
  const isKnown = ({ name }: KnownRecipe) =>
    name
      .toLocaleLowerCase()
      .split(/\W+/)
      .some(
        (word) =>
          word.length > 4 &&
          !['birthday', 'chicken', 'salad', 'homemade'].includes(word) &&
          text.includes(word.replace(/s$/, '')),
      );
  return knownRecipes.filter(isKnown);
}

export function writeItems(prompt: string, kind: ListKind): string[] {
  const named = namedIn(prompt, kind);
  return named.length > 0 ? named.map(upperFirst) : usualItems(prompt, kind);
}

/** What families usually need for such a thing. */
export function usualItems(prompt: string, kind: ListKind): string[] {
  if (kind === 'CheckList' && /\bguest ?list|\binvite\b/i.test(prompt)) return pick(GUESTS, prompt);
  const subject = subjectOf(prompt);
  if (kind === 'ShoppingList') {
    const dishes = dishesIn(prompt).slice(0, 3);
    const ingredients = new Set(dishes.flatMap((dish) => dish.ingredients.split('\n').map(ingredientName)));
    if (ingredients.size > 0) return [...ingredients].map(upperFirst);
    return pick((subject ?? subjects.at(-1))?.shopping ?? [], prompt, Math.max(10, amountIn(prompt))).map(
      upperFirst,
    );
  }
  if (subject) return pick(kind === 'TaskList' ? subject.todos : subject.things, prompt);
  return pick(FIRST_STEPS, prompt, Math.min(6, amountIn(prompt)));
}

const toHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
export const toHtmlList = (lines: readonly string[]) =>
  `<ul>${lines.map((line) => `<li>${toHtml(line)}</li>`).join('')}</ul>`;

export function writeNote(prompt: string): string {
  const topic = toHtml(upperFirst(topicOf(prompt) || 'Notes'));
  const subject = subjectOf(prompt);
  const plan = subject?.note ?? ['What we want', 'Who helps', 'What comes first'];
  return `<h1>${topic}</h1><p><strong>The plan</strong></p>${toHtmlList(plan)}<p><strong>To do</strong></p>${toHtmlList(writeItems(prompt, 'TaskList'))}`;
}

const mentions = ({ name, ingredients }: KnownRecipe, food: string) =>
  `${name} ${ingredients}`.toLocaleLowerCase().includes(food.trim().toLocaleLowerCase().replace(/s$/, ''));

/**
 * Recipes that suit the prompt and the family, the best matches first. Each says what it couldn't be checked for: nobody
 * should cook for an allergic child without a look.
 */
export function findMeals(
  prompt: string,
  preference: MealPreference | null,
  known: ReadonlySet<string>,
  amount = 4,
): KnownRecipe[] {
  const words: string[] = prompt.toLocaleLowerCase().match(/\p{L}{3,}/gu) ?? [];
  const allergies = (preference?.allergies ?? [])
    .flatMap((names) => names.split(/[,;&/+\n]|\b(?:and|or)\b/))
    .filter((name) => name.trim());
  const unwanted = [...allergies, ...(preference?.dislikes ?? []).filter((name) => name.trim())];
  const allergens = allergies.flatMap(allergensIn);
  const unchecked = allergies.filter((name) => allergensIn(name).length === 0);
  const warning =
    unchecked.length > 0 ? `Not checked for: ${unchecked.map((name) => name.trim()).join(', ')}.\n` : '';
  const diet = preference?.diet.find((name) => !['classic', 'flexitarian'].includes(name));
  const score = (recipe: KnownRecipe) => {
    const text =
      `${recipe.name} ${recipe.course} ${recipe.cuisine} ${recipe.ingredients} ${recipe.diets}`.toLocaleLowerCase();
    const quick =
      /quick|fast|easy/.test(prompt.toLocaleLowerCase()) && recipe.prep + recipe.cook <= 25 ? 2 : 0;
    const course = words.includes(recipe.course) ? 10 : 0;
    return course + quick + words.filter((word) => text.includes(word)).length;
  };
  const suitable = knownRecipes.filter(
    (recipe) =>
      !known.has(recipe.name) &&
      (!diet || recipe.diets.includes(diet)) &&
      !unwanted.some((name) => mentions(recipe, name)) &&
      !recipe.allergens.some((allergen) => allergens.includes(allergen)),
  );
  return pick(suitable, `${prompt} ${known.size}`, suitable.length)
    .sort((a, b) => score(b) - score(a))
    .slice(0, amount)
    .map((recipe) => ({ ...recipe, directions: warning + recipe.directions }));
}
