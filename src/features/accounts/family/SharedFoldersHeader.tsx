import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';

/** Above the folders that somebody can be given. */
export const SharedFoldersHeader = ({ subtext }: { subtext: string }) => (
  <SurfaceAwareContainer paddingVertical="l">
    <Text role="heading" fontWeight="bold" marginBottom="xxs">
      Folders
    </Text>
    <Text variant="subtext">{subtext}</Text>
  </SurfaceAwareContainer>
);
