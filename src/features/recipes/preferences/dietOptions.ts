import type { GlyphName } from '@/design/icons/Icon';

interface DietOption {
  id: string;
  title: string;
  subtitle: string;
  icon: GlyphName;
  iconWidth?: number;
}

export const dietOptions: readonly DietOption[] = [
  { id: 'classic', title: 'Classic', subtitle: 'Absolutely anything goes', icon: 'PizzaSlice' },
  { id: 'vegetarian', title: 'Vegetarian', subtitle: 'Zero meat', icon: 'Salad' },
  { id: 'vegan', title: 'Vegan', subtitle: 'Plants based options only', icon: 'Seedling' },
  { id: 'paleo', title: 'Paleo', subtitle: 'All the meats & veggies', icon: 'Meat' },
  { id: 'low-carb', title: 'Low Carb', subtitle: 'Easy on the carbs', icon: 'WheatSlash', iconWidth: 25 },
  { id: 'keto', title: 'Keto', subtitle: 'Extremely low carb', icon: 'Avocado' },
  { id: 'pescatarian', title: 'Pescatarian', subtitle: 'Veggies & seafood', icon: 'Fish', iconWidth: 23 },
  { id: 'flexitarian', title: 'Flexitarian', subtitle: 'Mostly veggies, easy on meats', icon: 'Carrot' },
];
