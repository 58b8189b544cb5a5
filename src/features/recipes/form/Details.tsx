import type { ReactNode } from 'react';
import { TextField, type TextFieldProps } from '@/design/forms/TextField';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { IconFrame } from '@/design/icons/IconFrame';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { DetailsReferenceField } from './DetailsReferenceField';
import { detailInputs } from './detailInputs';
import { InputSectionContainer } from './rows/InputSectionContainer';
import { InputSectionHeader } from './rows/InputSectionHeader';

export const Details = () => (
  <InputSectionContainer>
    <InputSectionHeader title="Add Details" />
    <Box rowGap="s">
      <DetailsInputField name="servings" label="Servings" icon="PlateUtensilsBold" inputMode="numeric" />
      <DetailsTimeField name="prepTime" label="Prep Time" icon="TimerBold" />
      <DetailsTimeField name="cookTime" label="Cook Time" icon="TimerBold" />
      <DetailsInputField name="mainIngredient" label="Main Ingredient" icon="FaceSmileTongueBold" />
      <DetailsInputField name="cuisine" label="Cuisine" icon="ChefHatBold" />
      <DetailRow label="Reference" icon="ArrowUpRightFromSquare">
        <DetailsReferenceField name="recipeLink" label="Reference" />
      </DetailRow>
    </Box>
  </InputSectionContainer>
);

interface DetailProps {
  name: string;
  label: string;
  icon: GlyphName;
}

const DetailRow = ({ label, icon, children }: Omit<DetailProps, 'name'> & { children: ReactNode }) => (
  <Box variant="basicRow" columnGap="s">
    <Box variant="basicRow" flex={1} columnGap="xs">
      <IconFrame size={18}>
        <Icon name={icon} size={18} />
      </IconFrame>
      <Text variant="fieldLabel" fontWeight="medium" flexShrink={1}>
        {label}
      </Text>
    </Box>
    <Box flex={1.5}>{children}</Box>
  </Box>
);

const DetailsInputField = ({
  name,
  label,
  icon,
  inputMode,
}: DetailProps & Pick<TextFieldProps, 'inputMode'>) => (
  <DetailRow label={label} icon={icon}>
    <TextField
      name={name}
      accessibilityLabel={label}
      textAlign="right"
      inputMode={inputMode}
      {...detailInputs}
    />
  </DetailRow>
);

const DetailsTimeField = ({ name, label, icon }: DetailProps) => (
  <DetailRow label={label} icon={icon}>
    <Box variant="basicRow" columnGap="xs">
      <TimePart name={`${name}.hours`} label={`${label}, hours`} unit="h" />
      <TimePart name={`${name}.minutes`} label={`${label}, minutes`} unit="m" />
    </Box>
  </DetailRow>
);

const TimePart = ({ name, label, unit }: { name: string; label: string; unit: string }) => (
  <Box variant="basicRow" flex={1} columnGap="xxs">
    <Box flex={1}>
      <TextField
        name={name}
        type="number"
        accessibilityLabel={label}
        textAlign="right"
        maxLength={2}
        selectTextOnFocus
        {...detailInputs}
      />
    </Box>
    <Text>{unit}</Text>
  </Box>
);
