import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface FolderListEmptyProps {
  title: string;
  description: string;
}

/** Stands where folders could be. */
export const FolderListEmpty = ({ title, description }: FolderListEmptyProps) => (
  <Box alignItems="center" padding="xxl" rowGap="xs">
    <Icon name="FileStorage" width={28} height={24} color="greyDarkest" />
    <Text fontWeight="bold" textAlign="center" color="greyDarkest">
      {title}
    </Text>
    <Text variant="subtext" fontWeight="medium" textAlign="center" color="greyDarkest">
      {description}
    </Text>
  </Box>
);
