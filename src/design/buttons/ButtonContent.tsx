import { Children, isValidElement, type ReactNode } from 'react';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import type { ColorName } from '../theme/styleInputs';
import type { FontWeight } from '../theme/variants';

export interface ButtonContentProps {
  color?: ColorName | undefined;
  fontWeight?: FontWeight | undefined;
  fontFamily?: string | undefined;
  children?: ReactNode;
}

/** A single element as it is, several side by side, a plain text as a label. */
export function ButtonContent({ color, fontWeight = 'normal', fontFamily, children }: ButtonContentProps) {
  const parts = Children.toArray(children);
  const label = (text: ReactNode) => (
    <Text color={color} fontWeight={fontWeight} fontFamily={fontFamily}>
      {text}
    </Text>
  );
  if (parts.length === 1 && isValidElement(parts[0])) return parts[0];
  if (!parts.some((part) => isValidElement(part))) {
    return (
      <Box flexDirection="row" justifyContent="center">
        {label(parts)}
      </Box>
    );
  }
  return (
    <Box flexDirection="row" justifyContent="center">
      {parts.map((part, index) => (
        <Box
          key={isValidElement(part) ? part.key : String(part)}
          justifyContent="center"
          marginLeft={index > 0 ? 'xs' : undefined}
        >
          {isValidElement(part) ? part : label(part)}
        </Box>
      ))}
    </Box>
  );
}
