import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';

interface StackItemSelectorProps {
  width: number;
  label: string;
  selected: boolean;
  onPress: () => void;
  /** The tile. */
  children: ReactNode;
}

const MARKER_SIZE = 32;

/** Makes a tile something to pick. */
export function StackItemSelector({ width, label, selected, onPress, children }: StackItemSelectorProps) {
  return (
    <Box width={width}>
      {children}
      <Pressable
        role="checkbox"
        aria-checked={selected}
        aria-label={label}
        onPress={onPress}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      >
        <Box position="absolute" right={10} bottom={10}>
          {selected ? (
            <Icon name="CheckCircleFilled" size={MARKER_SIZE} />
          ) : (
            <Shape
              variant="circle"
              size={MARKER_SIZE}
              backgroundColor="whiteDarkest"
              borderColor="greyBorder"
              borderWidth={1}
            />
          )}
        </Box>
      </Pressable>
    </Box>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.75 } });
