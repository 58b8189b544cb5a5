import { TouchableRow } from '@/design/buttons/TouchableRow';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import type { SpacingName } from '@/design/theme/styleInputs';
import { PersonAvatar } from './PersonAvatar';

interface CollaboratorItemProps {
  name: string;
  avatarUrl: string | null | undefined;
  avatarColor: string;
  showChevron?: boolean;
  paddingHorizontal?: SpacingName;
  /** Under the name. */
  DescriptionComponent?: ComponentInput;
  RightAlignedComponent?: ComponentInput;
  onPress?: () => void;
}

/** A person as a row of a list. */
export function CollaboratorItem({
  name,
  avatarUrl,
  avatarColor,
  showChevron,
  paddingHorizontal,
  DescriptionComponent,
  RightAlignedComponent,
  onPress,
}: CollaboratorItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow
      paddingVertical="xs"
      marginVertical="xxxs"
      paddingHorizontal={paddingHorizontal ?? gutter}
      showChevron={showChevron}
      disableFeedback={!onPress}
      onPress={onPress}
    >
      <Box aria-hidden>
        <PersonAvatar
          variant="collaboratingUser"
          textVariant="display-l"
          name={name}
          uri={avatarUrl}
          backgroundColor={avatarColor}
        />
      </Box>
      <Box flex={1} marginLeft="s" marginRight="m">
        <Text fontWeight="medium" numberOfLines={1}>
          {name}
        </Text>
        {renderPropsComponent(DescriptionComponent)}
      </Box>
      {renderPropsComponent(RightAlignedComponent)}
    </TouchableRow>
  );
}
