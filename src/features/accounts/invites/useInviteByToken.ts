import { makeVar } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { changes } from '@/core/data/changes';
import { surely } from '@/core/data/surely';
import { showTab } from '@/core/navigation/navigationHelpers';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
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
/** The link that got no answer: it may be good, and is asked for again. */
let unanswered: string | undefined;

/** The invitation whose link was opened last. */
export function useInviteByToken() {
  const client = useApolloClient();
  const { notify } = useNotificationContext();
  const sayNotOpened = useNotSavedNotice('Invitation not opened');
  const token = useReactiveVar(reactiveInviteToken) || undefined;
  const known = useReactiveVar(sharedInvite);
  const invite = known?.token === token ? known : undefined;

  /** Rejects when there was no answer. */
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
      if (!CombinedGraphQLErrors.is(error)) throw error;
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
    try {
      const [found] = getInviteMetadataFromToken(wanted ? await getInvite(wanted) : undefined);
      if (askedFor !== wanted) return;
      unanswered = undefined;
      sharedInvite(found);
      // The same link may be tried again.
      if (!found) reactiveInviteToken(undefined);
    } catch (error) {
      if (askedFor !== wanted) return;
      askedFor = undefined;
      if (unanswered !== wanted) sayNotOpened(error);
      unanswered = wanted;
    }
  });
  useEffect(() => {
    void load(token);
    const retries = changes.subscribe(() => void load(token));
    return () => retries.unsubscribe();
  }, [token]);

  const answer = async (
    mutation: typeof AcceptTokenInviteDocument | typeof DeclineTokenInviteDocument,
    event: string,
  ): Promise<Outcome> => {
    if (!token) return [false, 'No token found.'];
    try {
      await surely(() => client.mutate({ mutation, variables: { token } }));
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
