import { makeVar } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { showTab } from '@/core/navigation/navigationHelpers';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import {
  AcceptTokenInviteDocument,
  DeclineTokenInviteDocument,
  InviteByTokenDocument,
  type InviteTokenInfoFragment,
} from '@/graphql/operations.generated';

type Folders = NonNullable<NonNullable<InviteTokenInfoFragment['discussions']>['nodes']>;
export type Invite = Omit<InviteTokenInfoFragment, 'discussions'> & { discussions: Folders };
type Outcome = [success: boolean, error?: unknown];

export const getInviteMetadataFromToken = (record?: InviteTokenInfoFragment | null): Invite[] =>
  record ? [{ ...record, discussions: record.discussions?.nodes ?? [] }] : [];

// One invitation for all who show it, asked for once.
const sharedInvite = makeVar<Invite | undefined>(undefined);
let askedFor: string | undefined;

/** The invitation whose link was opened last. */
export function useInviteByToken() {
  const client = useApolloClient();
  const { notify } = useNotificationContext();
  const token = useReactiveVar(reactiveInviteToken) || undefined;
  const invite = useReactiveVar(sharedInvite);

  const getInvite = async (wanted: string) => {
    try {
      const { data } = await client.query({
        query: InviteByTokenDocument,
        variables: { token: wanted },
        fetchPolicy: 'network-only',
      });
      return data?.inviteToken ?? undefined;
    } catch (error) {
      console.warn('The invitation could not be loaded', error);
      notify({
        icon: 'ExclamationCircleOutline',
        iconColor: 'white',
        textColor: 'white',
        backgroundColor: 'pastelPink',
        title: 'Error',
        description: 'Invite link is not valid.',
        shouldPersist: true,
      });
      return undefined;
    }
  };

  const load = useEffectEvent(async (wanted?: string) => {
    if (askedFor === wanted) return;
    askedFor = wanted;
    sharedInvite(undefined);
    const [found] = getInviteMetadataFromToken(wanted ? await getInvite(wanted) : undefined);
    if (askedFor !== wanted) return;
    sharedInvite(found);
    // The same link may be tried again.
    if (!found) reactiveInviteToken(undefined);
  });
  useEffect(() => void load(token), [token]);

  const answer = async (
    mutation: typeof AcceptTokenInviteDocument | typeof DeclineTokenInviteDocument,
    event: string,
  ): Promise<Outcome> => {
    if (!token) return [false, 'No token found.'];
    try {
      await client.mutate({ mutation, variables: { token } });
    } catch (error) {
      console.warn('The invitation could not be answered', error);
      return [false, CombinedGraphQLErrors.is(error) ? error.errors[0]?.message : error];
    }
    showTab('Folders');
    Analytics.track(event);
    return [true];
  };

  return {
    invite,
    getInvite,
    acceptInvite: () => answer(AcceptTokenInviteDocument, 'invitee_accepted_invite'),
    declineInvite: () => answer(DeclineTokenInviteDocument, 'invitee_declined_invite'),
    resetInvite: () => void reactiveInviteToken(undefined),
  };
}
