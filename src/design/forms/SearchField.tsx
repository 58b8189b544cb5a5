import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { TextField, type TextFieldProps } from './TextField';
import { getTypeInputs } from './textFieldTypes';

export interface SearchFieldProps extends TextFieldProps {
  showIcon?: boolean | undefined;
}

/** Shows what is typed, whatever the form makes of it. */
export function SearchField({ type, showIcon = false, ...props }: SearchFieldProps) {
  const glyph = (
    <Box marginRight="xs">
      <Icon name="Search" size={16} color="placeholderTextColor" />
    </Box>
  );
  return (
    <TextField
      flex={1}
      {...getTypeInputs(type)}
      role="searchbox"
      LeftAlignedComponent={showIcon ? glyph : undefined}
      {...props}
    />
  );
}
