import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import type { ColorName, SpacingName } from '@/design/theme/styleInputs';
import { TouchableRow, type TouchableRowProps } from './TouchableRow';

export interface SettingButtonProps
  extends Pick<TouchableRowProps, 'accessibilityRole' | 'aria-checked' | 'disabled' | 'onPress'> {
  label: string;
  labelColor?: ColorName;
  description?: string | undefined;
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
      <Text
        flexGrow={1}
        // A long value makes room for its label.
        flexShrink={description ? 0 : 1}
        maxWidth="90%"
        fontWeight="medium"
        numberOfLines={1}
        ellipsizeMode="tail"
        color={labelColor}
        opacity={disabled ? 0.3 : 1}
      >
        {label}
      </Text>
      {renderPropsComponent(DescriptionComponent) ??
        (description ? (
          <Text color="grey" flexShrink={1} numberOfLines={1}>
            {description}
          </Text>
        ) : null)}
    </TouchableRow>
  );
}
