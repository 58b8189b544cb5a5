import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { surely } from '@/core/data/surely';
import { Analytics } from '@/core/reporting/analytics';
import type { Press } from '@/design/forms/formMemory';
import {
  useCreateProfileUserMutation,
  useDeleteProfileUserMutation,
  useEditProfileUserMutation,
} from '@/graphql/operations.generated';
import type { NewProfileValues, ProfileUserValues } from './profileValues';

/** Makes, changes and deletes members of the family who have no account. */
export function useProfileUser() {
  const [create] = useCreateProfileUserMutation();
  const [edit] = useEditProfileUserMutation();
  const [remove] = useDeleteProfileUserMutation();
  // One form makes one member: a further save changes them.
  const [idempotencyKey] = useState(randomUUID);

  return {
    async createProfileUser({ discussionIds, ...profileUserInput }: NewProfileValues): Promise<void> {
      await surely(() =>
        create({ variables: { input: { profileUserInput, discussionIds, idempotencyKey } } }),
      );
      Analytics.track('create_profile_user');
    },
    async editProfileUser(profileUserId: string, press: Press<ProfileUserValues>): Promise<void> {
      await press.send(
        'profile',
        ({ firstName, lastName, avatarUrl }) => ({ firstName, lastName, avatarUrl }),
        ({ idempotencyKey, ...profileUserInput }) =>
          edit({ variables: { input: { profileUserId, profileUserInput } }, context: { idempotencyKey } }),
      );
      Analytics.track('edit_profile_user');
    },
    async deleteProfileUser(profileUserId: string): Promise<void> {
      await deleteHere(profileUserId, () =>
        remove({
          variables: { input: { profileUserId } },
          update: (cache) => evictRecord(cache, { __typename: 'User', id: profileUserId }),
        }),
      );
      Analytics.track('delete_profile_user');
    },
  };
}
