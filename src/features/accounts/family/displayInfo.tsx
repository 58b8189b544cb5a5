import type { ReactElement } from 'react';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import type {
  AuthenticatedUserInfoFragment,
  DiscussionUserInfoFragment,
} from '@/graphql/operations.generated';

export type FamilyMember =
  | (AuthenticatedUserInfoFragment & { __typename?: 'AuthenticatedUser' })
  | (DiscussionUserInfoFragment & { __typename?: 'User' });

interface DisplayInfo {
  name: string;
  /** Under the name. */
  DescriptionComponent: ReactElement;
}

export const fullName = ({ firstName, lastName }: Pick<FamilyMember, 'firstName' | 'lastName'>): string =>
  `${firstName ?? ''} ${lastName ?? ''}`;

export function getDisplayInfo(user: FamilyMember): DisplayInfo {
  const name = fullName(user);
  if (!('sharedDiscussions' in user))
    return {
      name: `${name} (You)`,
      DescriptionComponent: (
        <Text variant="subtext" color="ctaPrimaryText">
          Edit profile
        </Text>
      ),
    };
  const count = user.sharedDiscussions?.length ?? 0;
  const folders = (
    <Text variant="subtext" color="greyDarkest">
      {count} {count === 1 ? 'folder' : 'folders'}
    </Text>
  );
  if (!user.profileOnly) return { name, DescriptionComponent: folders };
  return {
    name,
    DescriptionComponent: (
      <Box variant="basicRow">
        <Text variant="subtext" color="orangeText">
          Profile only
        </Text>
        <Shape variant="circle" size={3} backgroundColor="greyDarkest" marginHorizontal="xxs" />
        {folders}
      </Box>
    ),
  };
}
