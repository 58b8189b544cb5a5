import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { type InputVariant, RecipeDataInputVariantSwitch } from './RecipeDataInputVariantSwitch';

interface InputSectionHeaderProps {
  title: string;
  subtitle?: string;
  initialInputVariant?: InputVariant;
  /** Without it there is nothing to switch. */
  onChangeInputVariant?: (variant: InputVariant) => void;
}

export function InputSectionHeader({
  title,
  subtitle,
  initialInputVariant = 'bulk',
  onChangeInputVariant,
}: InputSectionHeaderProps) {
  return (
    <Box marginBottom="m" rowGap="xs">
      <Box variant="basicRow" justifyContent="space-between" columnGap="s">
        <Text role="heading" variant="display-s" fontWeight="medium" flexShrink={1}>
          {title}
        </Text>
        {onChangeInputVariant && (
          <RecipeDataInputVariantSwitch
            initialVariant={initialInputVariant}
            onChangeInputVariant={onChangeInputVariant}
          />
        )}
      </Box>
      {subtitle && <Text>{subtitle}</Text>}
    </Box>
  );
}
