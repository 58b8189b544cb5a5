import { StyleSheet } from 'react-native';
import { leadsAway } from '@/platform/focus/arrows';
import { Button } from '../buttons/Button';
import { TextButton } from '../buttons/TextButton';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Shape } from '../primitives/Shape';
import { calculateTextColorFromBaseHexColor } from '../theme/colorMaths';
import { findThemeColorKeyFromHex } from '../theme/findThemeColorKeyFromHex';
import { ColorWheel } from './ColorWheel';

interface ThemeColorButtonProps {
  size: number;
  color: string;
  isSelected: boolean;
  onPress: (color: string) => void;
}

/** "blueGrey" reads as "blue grey". */
const nameOf = (color: string) =>
  findThemeColorKeyFromHex(color)
    ?.replace(/[A-Z\d]+/g, ' $&')
    .toLowerCase() ?? color;

export function ThemeColorButton({ size, color, isSelected, onPress }: ThemeColorButtonProps) {
  return (
    <Button
      accessibilityRole="radio"
      accessibilityLabel={nameOf(color)}
      aria-checked={isSelected}
      marginHorizontal="xxs"
      marginBottom="xs"
      onPress={() => onPress(color)}
    >
      <Shape variant="circle" size={size} backgroundColor={color}>
        {isSelected ? (
          <Icon name="Check" size={14} color={calculateTextColorFromBaseHexColor(color)} />
        ) : null}
      </Shape>
    </Button>
  );
}

interface CustomColorButtonProps {
  size: number;
  color?: string | undefined;
  isSelected: boolean;
  onPress: () => void;
}

export function CustomColorButton({ size, color = 'white', isSelected, onPress }: CustomColorButtonProps) {
  return (
    <Box variant="basicRow">
      <Button
        variant="flat"
        accessibilityRole="radio"
        accessibilityLabel="Custom color"
        aria-checked={isSelected}
        {...leadsAway}
        width={size}
        height={size}
        marginHorizontal="none"
        marginBottom="xs"
        paddingHorizontal="none"
        paddingVertical="none"
        style={{ borderRadius: size / 2 }}
        onPress={onPress}
      >
        <Shape variant="circle" size={size + 6}>
          <ColorWheel size={size + 6} />
          <Box alignItems="center" justifyContent="center" style={StyleSheet.absoluteFill}>
            <Shape variant="circle" size={size - 8} backgroundColor={color}>
              {isSelected ? (
                <Icon name="Check" size={14} color={calculateTextColorFromBaseHexColor(color)} />
              ) : null}
            </Shape>
          </Box>
        </Shape>
      </Button>
      <TextButton label="Edit custom color" marginLeft="xs" onPress={onPress} />
    </Box>
  );
}
