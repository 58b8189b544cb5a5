import { useInviteByToken } from '@/app/data/useInviteByToken';
import { InviteTokenStatusTypeEnum } from '@/graphql/operations.generated';
import { AcceptOrDecline } from './AcceptOrDecline';
import { Expired } from './Expired';

export function ReviewInvite() {
  const { invite } = useInviteByToken();
  if (!invite) return null;
  return invite.status === InviteTokenStatusTypeEnum.pending ? <AcceptOrDecline /> : <Expired />;
}
