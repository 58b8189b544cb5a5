import { useEffect, useEffectEvent, useState } from 'react';
import { useFormContext } from 'react-hook-form';
import type { DirectionStep } from '../../text/directionText';
import type { IngredientRow } from '../../text/ingredientText';
import type { RecipeFormValues } from '../recipeFormValues';
import type { InputVariant } from './RecipeDataInputVariantSwitch';

interface Sides<Row> {
  text: 'ingredients' | 'directions';
  rows: 'ingredientsList' | 'directionSteps';
  toText: (rows: readonly Row[]) => string;
  toRows: (text: string) => Row[];
}

/** An editor keeps its content as text or as rows, and carries it over whenever it changes between them. */
export function useInputVariant<Row extends IngredientRow | DirectionStep>(sides: Sides<Row>) {
  const { text, rows, toText, toRows } = sides;
  const form = useFormContext<RecipeFormValues>();
  const [variant, setVariant] = useState<InputVariant>('bulk');

  const carryOver = (to: InputVariant) => {
    const [textBefore, rowsBefore] = [form.getValues(text) ?? '', form.getValues(rows) as Row[]];
    const isText = to === 'bulk';
    const written = rowsBefore.length > 0 ? toText(rowsBefore) : textBefore;
    form.setValue(text, isText ? written : '', { shouldDirty: true });
    form.setValue(rows, isText ? [] : (toRows(textBefore) as never), { shouldDirty: true });
  };
  const begin = useEffectEvent(() => carryOver('bulk'));
  useEffect(() => begin(), []);

  const changeVariant = (next: InputVariant) => {
    carryOver(next);
    setVariant(next);
  };
  return [variant, changeVariant] as const;
}
