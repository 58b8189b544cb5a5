import { useState } from 'react';
import { CustomSwitch, type SwitchOption } from '@/design/forms/CustomSwitch';
import { SwitchLabel } from '@/design/forms/SwitchLabel';
import { switchDimensions } from './sizes';

/** One text, or row by row. */
export type InputVariant = 'bulk' | 'list';

interface RecipeDataInputVariantSwitchProps {
  initialVariant: InputVariant;
  onChangeInputVariant: (variant: InputVariant) => void;
}

export function RecipeDataInputVariantSwitch({
  initialVariant,
  onChangeInputVariant,
}: RecipeDataInputVariantSwitchProps) {
  const [selected, setSelected] = useState(initialVariant);
  const option = (id: InputVariant, label: string): SwitchOption => ({
    id,
    label: <SwitchLabel variant={id === selected ? 'on' : 'off'} label={label} />,
    selected: id === initialVariant,
    onSelect() {
      if (id === selected) return;
      setSelected(id);
      onChangeInputVariant(id);
    },
  });
  return (
    <CustomSwitch
      enableToggle
      options={[option('list', '1 by 1'), option('bulk', 'Bulk')]}
      backgroundColor="whiteDarkest"
      foreGroundColor="white"
      {...switchDimensions}
    />
  );
}
