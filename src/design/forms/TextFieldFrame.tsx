import { Box, type BoxProps } from '../primitives/Box';

export function TextFieldFrame(props: BoxProps) {
  return (
    <Box borderRadius="formFieldGroup" borderWidth={1} borderColor="greyLight" {...props} overflow="hidden" />
  );
}
