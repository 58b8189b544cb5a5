import { Box } from '../primitives/Box';

export function Handle() {
  return (
    <Box alignItems="center" paddingVertical="s">
      <Box width={40} height={4} backgroundColor="greyLightest" borderRadius="bottomSheetHandleBar" />
    </Box>
  );
}
