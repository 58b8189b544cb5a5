import { useEffect, useEffectEvent } from 'react';
import { InviteTokenStatusTypeEnum } from '@/graphql/operations.generated';
import { AcceptOrDecline } from './AcceptOrDecline';
import { Expired } from './Expired';
import { useInviteByToken } from './useInviteByToken';

export function ReviewInvite() {
  const { invite, resetInvite } = useInviteByToken();

  // Not when its content closes: that also happens when another invitation takes the place of this one.
  const reset = useEffectEvent(resetInvite);
  useEffect(() => () => reset(), []);

  if (!invite) return null;
  return invite.status === InviteTokenStatusTypeEnum.pending ? <AcceptOrDecline /> : <Expired />;
}
