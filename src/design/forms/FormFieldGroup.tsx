import { Children, isValidElement } from 'react';
import { Box, type BoxProps } from '../primitives/Box';

/** A card of form rows with lines between them. */
export function FormFieldGroup({ children, ...props }: BoxProps) {
  const rows = Children.toArray(children).filter(isValidElement);
  return (
    <Box variant="formFieldGroup" {...props}>
      {rows.map((row, index) => (
        <Box
          key={row.key}
          variant="formFieldGroupItem"
          borderBottomWidth={index < rows.length - 1 ? 1 : 0}
          {...props}
        >
          {row}
        </Box>
      ))}
    </Box>
  );
}
