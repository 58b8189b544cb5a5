import type { GlyphName } from '@/design/icons/Icon';
import type { ActivityItemTypeEnum, ActivityReactionTypeEnum } from '@/graphql/operations.generated';
import type { FeedActivity } from './emptyActivity';

type ItemType = FeedActivity['itemType'];
type ReactionType = ActivityReactionTypeEnum | undefined;

const itemIcons: Record<ActivityItemTypeEnum | 'empty_state', { name: GlyphName; size: number }> = {
  task: { name: 'CheckCircle', size: 14 },
  event: { name: 'Calendar', size: 13 },
  note: { name: 'Note', size: 12 },
  plan: { name: 'Folder', size: 12 },
  weather: { name: 'Sun', size: 12 },
  expense: { name: 'DollarCircle', size: 12 },
  meal_plan: { name: 'Salad', size: 12 },
  recipe_collection: { name: 'ChefHat', size: 12 },
  empty_state: { name: 'HandWave', size: 12 },
};

export const getIconNameFromItemType = (itemType: ItemType): { name: GlyphName; size: number } =>
  itemIcons[itemType ?? 'empty_state'] ?? itemIcons.empty_state;

export function getIconDetailsByReactionType(type: ReactionType, active: boolean) {
  if (type === 'wave')
    return active
      ? ({ name: 'HandWaveFilled', size: 24, color: 'primary', fill: 'almond' } as const)
      : ({ name: 'HandWave', size: 23, color: 'neutralGrey', fill: 'none' } as const);
  return active
    ? ({ name: 'HeartFilled', size: 25, color: 'copper', fill: 'copperLighter' } as const)
    : ({ name: 'HeartPlus', size: 25, color: 'neutralGrey', fill: 'none' } as const);
}

export function getReactionCountPosition(
  type: ReactionType,
  active: boolean,
): { bottom: number; left?: number } {
  if (type === 'wave') return active ? { bottom: 6 } : { bottom: 6, left: 12 };
  if (type === 'heart') return { bottom: active ? 12 : 11 };
  return { bottom: active ? 12 : 13 };
}

export const getReactionTextVariant = (type: ReactionType) =>
  type === 'wave' ? 'wave-reaction-count-text' : 'heart-reaction-count-text';

/** The filled icon alone says that there is one. */
export const showReactionsCount = (count: number, active: boolean): boolean => count > (active ? 1 : 0);
