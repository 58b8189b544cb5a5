// Writes fitting items for a prompt from built-in lists and patterns. It is no language model.
import { createHash } from 'node:crypto';
import type { MealPreference } from '../../records.ts';
import { upperFirst } from '../folders/toolTemplate.ts';
import { type KnownRecipe, knownRecipes } from '../recipes/knownRecipes.ts';
import { type Subject, subjects } from './subjects.ts';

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
const PROMPT_OPENING =
  /^(please|can you|could you|help (me|us)( to)?|i need|we need|i want|i'd like|make|create|write|plan|build|give me|find|a|an|the|my|our|list|to-?do list|checklist|shopping list|note|of|for|to|with|about|everything|what|items?|things?|\d+)\s+/i;

/** What the prompt is about, without the words that only ask. */
export function topicOf(prompt: string): string {
  let topic = prompt.trim().split(/[.!?\n]/)[0] ?? '';
  while (PROMPT_OPENING.test(topic)) topic = topic.replace(PROMPT_OPENING, '');
  return topic.trim().slice(0, 60).trim();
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

/** "Milk, eggs and bread" names its items itself. */
function namedIn(prompt: string): string[] {
  const list = /(?:^|:|\b(?:add|buy|need|get|with)\b)\s*([^.:!?]+,[^.:!?]+)/i.exec(prompt)?.[1];
  const names = list?.split(/,|\band\b/i).map((name) => name.trim()) ?? [];
  return names.length > 2 && names.every((name) => name.length < 40) ? names.filter(Boolean) : [];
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
        (word) => word.length > 4 && !['chicken', 'salad', 'homemade'].includes(word) && text.includes(word),
      );
  return knownRecipes.filter(isKnown);
}

export function writeItems(prompt: string, kind: 'TaskList' | 'CheckList' | 'ShoppingList'): string[] {
  const named = namedIn(prompt);
  if (named.length > 0) return named.map(upperFirst);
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
  const topic = topicOf(prompt) || 'this';
  const steps = [
    `Write down what ${topic} should bring`,
    `Agree who takes part in ${topic}`,
    `Set a date for ${topic}`,
    `Collect ideas for ${topic}`,
    `Work out what ${topic} costs`,
    `Get what is missing for ${topic}`,
    `Start with the smallest step of ${topic}`,
    `Look back on ${topic} together`,
  ];
  return pick(steps, prompt, Math.min(6, amountIn(prompt)));
}

const toHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

export function writeNote(prompt: string): string {
  const topic = toHtml(upperFirst(topicOf(prompt) || 'Notes'));
  const subject = subjectOf(prompt);
  const list = (lines: readonly string[]) =>
    `<ul>${lines.map((line) => `<li>${toHtml(line)}</li>`).join('')}</ul>`;
  const plan = subject?.note ?? ['What we want', 'Who helps', 'What comes first'];
  return `<h1>${topic}</h1><p><strong>The plan</strong></p>${list(plan)}<p><strong>To do</strong></p>${list(writeItems(prompt, 'TaskList'))}`;
}

/** Recipes that suit the prompt and the family, the best matches first. */
export function findMeals(
  prompt: string,
  preference: MealPreference | null,
  known: ReadonlySet<string>,
  amount = 4,
): KnownRecipe[] {
  const words: string[] = prompt.toLocaleLowerCase().match(/\p{L}{3,}/gu) ?? [];
  const unwanted = [...(preference?.allergies ?? []), ...(preference?.dislikes ?? [])].map((name) =>
    name.toLocaleLowerCase().replace(/s$/, ''),
  );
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
      !unwanted.some(
        (name) => name && `${recipe.name} ${recipe.ingredients}`.toLocaleLowerCase().includes(name),
      ),
  );
  return pick(suitable, `${prompt} ${known.size}`, suitable.length)
    .sort((a, b) => score(b) - score(a))
    .slice(0, amount);
}
