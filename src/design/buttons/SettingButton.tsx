import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import type { ColorName, SpacingName } from '@/design/theme/styleInputs';
import { TouchableRow, type TouchableRowProps } from './TouchableRow';

export interface SettingButtonProps
  extends Pick<TouchableRowProps, 'accessibilityRole' | 'aria-checked' | 'disabled' | 'onPress'> {
  label: string;
  labelColor?: ColorName;
  /** Under the label where there is no room beside it. */
  description?: string | undefined;
  descriptionColor?: ColorName;
  showChevron?: boolean;
  paddingVertical?: SpacingName;
  borderBottomWidth?: number;
  LeftAlignedComponent?: ComponentInput;
  /** Instead of a description. */
  DescriptionComponent?: ComponentInput;
}

/** One row of the settings. */
export function SettingButton({
  label,
  labelColor = 'softBlack',
  description,
  descriptionColor = 'grey',
  paddingVertical = 's',
  borderBottomWidth = 1,
  LeftAlignedComponent,
  DescriptionComponent,
  disabled,
  ...props
}: SettingButtonProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow
      columnGap="xs"
      paddingHorizontal={gutter}
      paddingVertical={paddingVertical}
      borderBottomWidth={borderBottomWidth}
      borderBottomColor="whiteDarker"
      disabled={disabled}
      disabledOpacity={1}
      {...props}
    >
      {renderPropsComponent(LeftAlignedComponent)}
      <Box flex={1} flexDirection="row" flexWrap="wrap" columnGap="xs">
        <Text
          flexGrow={1}
          maxWidth="100%"
          fontWeight="medium"
          color={labelColor}
          opacity={disabled ? 0.3 : 1}
        >
          {label}
        </Text>
        {!DescriptionComponent && description ? <Text color={descriptionColor}>{description}</Text> : null}
      </Box>
      {renderPropsComponent(DescriptionComponent)}
    </TouchableRow>
  );
}
