import { useNavigation } from '@react-navigation/native';
import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { useMeasuredView } from '../layout/useMeasuredView';
import { Box } from '../primitives/Box';
import { spacing } from '../theme/tokens';
import { CustomColorButton, ThemeColorButton } from './ColorButtons';
import { calculateChipSize, DEFAULT_SWATCHES_LENGTH } from './calculateChipSize';

/** What the custom colour screen emits for a colour field. */
export const SELECT_COLOR_EVENT = 'selectBackgroundColor';
const CHIPS_PER_ROW = DEFAULT_SWATCHES_LENGTH / 2;

const isCustom = (color: string | undefined) =>
  Boolean(color) && !(TARVO_DEFAULT_COLORS as readonly (string | undefined)[]).includes(color);

export interface SwatchContainerProps {
  colors: readonly string[];
  selectedColor?: string | undefined;
  /** Shown on the previews of the custom colour screen. */
  emoji?: string | undefined;
  showCustom?: boolean | undefined;
  onPress: (color: string) => void;
  /** Called before the custom colour screen opens. */
  onOpenCustom?: (() => void) | undefined;
}

export function SwatchContainer({
  colors,
  selectedColor,
  emoji,
  showCustom = false,
  onPress,
  onOpenCustom,
}: SwatchContainerProps) {
  const navigation = useNavigation();
  const [MeasuredView, layout] = useMeasuredView();
  const size = calculateChipSize(spacing.xxs, DEFAULT_SWATCHES_LENGTH, layout?.width ?? 0);
  const customColor = isCustom(selectedColor) ? selectedColor : undefined;
  const openCustom = () => {
    onOpenCustom?.();
    navigation.navigate('CustomColorPicker', {
      selectedColor: customColor,
      onCompleteEventName: SELECT_COLOR_EVENT,
      emoji,
    });
  };
  return (
    <MeasuredView withoutStyle accessibilityRole="radiogroup" aria-label="Color">
      <Box variant="basicRow" flexWrap={colors.length > CHIPS_PER_ROW ? 'wrap' : 'nowrap'}>
        {colors.map((color) => (
          <ThemeColorButton
            key={color}
            size={size}
            color={color}
            isSelected={color === selectedColor}
            onPress={onPress}
          />
        ))}
      </Box>
      {showCustom ? (
        <Box marginHorizontal="xxs" marginBottom="xs">
          <CustomColorButton
            size={size}
            color={customColor}
            isSelected={customColor !== undefined}
            onPress={openCustom}
          />
        </Box>
      ) : null}
    </MeasuredView>
  );
}
