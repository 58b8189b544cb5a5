import type { StackItemTypeEnum } from '@/graphql/operations.generated';

export interface Tip {
  header?: string | null;
  body?: string | null;
}

/** How to begin, for a folder of which too little is known for tips of its own. */
export const promptSuggestions: Partial<Record<StackItemTypeEnum, string>> = {
  CheckList:
    'Be as detailed as possible for example, help me start a packing list for 2 adults and 2 kids under the age of 6 headed to Florida for the weekend.',
  TaskList:
    'Be as detailed as possible for example, help me start a list for home spring cleaning for a 3 bedroom, 2 bathroom home.',
  Note: 'Be as detailed as possible for example, help me prepare instructions for my family on how to sort and do laundry.',
  ShoppingList:
    'Be as detailed as possible for example, help me start a list of camping essentials for 2 adults and 2 kids under the age of 6.',
};

export const mealPlanPromptSuggestions: readonly Tip[] = [
  {
    header: 'Have ingredients on hand?',
    body: 'Looking for an Italian inspired dinner using ground beef and onions.',
  },
  {
    header: 'Looking for meals on a budget?',
    body: 'Looking for a special birthday dinner idea on a modest budget.',
  },
];

/** Two different tips in any order, or what there is. The chances lie between 0 and 1. */
export function drawPair<T>(tips: readonly T[], [first, second]: readonly [number, number]): readonly T[] {
  if (tips.length < 2) return tips;
  const one = Math.floor(first * tips.length);
  const others = tips.filter((_, position) => position !== one);
  return [tips[one], others[Math.floor(second * others.length)]] as T[];
}
