import { Icon } from '@/design/icons/Icon';
import { Box, type BoxProps } from '@/design/primitives/Box';

/** The tray below a list, whose buttons add to it. */
export const AddListItemContainer = (props: BoxProps) => (
  <Box alignItems="center" marginTop="s">
    <Icon name="CaretUp" width={20} height={15} color="whiteDarkest" />
    <Box
      flexDirection="row"
      alignSelf="stretch"
      columnGap="s"
      padding="m"
      marginTop="negative-xxs"
      backgroundColor="whiteDarkest"
      {...props}
    />
  </Box>
);
