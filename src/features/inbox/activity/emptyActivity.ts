import type { ActivityDataFragment, AuthenticatedUserInfoFragment } from '@/graphql/operations.generated';

export type FeedActivity = Omit<ActivityDataFragment, 'itemType' | 'actionType'> & {
  itemType: ActivityDataFragment['itemType'] | 'empty_state';
  actionType: ActivityDataFragment['actionType'] | 'joined';
};

/** The only card of a feed in which nothing has happened yet. */
export const emptyActivity = ({
  id,
  firstName,
  lastName,
  avatarUrl,
}: AuthenticatedUserInfoFragment): FeedActivity => ({
  id: 'empty_state',
  itemType: 'empty_state',
  actionType: 'joined',
  actor: { id, firstName, lastName, avatarUrl },
  body: JSON.stringify([{ text: 'You', font_weight: 'bold' }, { text: 'joined Tarvo.' }]),
  createdAt: new Date().toISOString(),
  discussion: { id: '', externalChatId: '', background: '#F1E4CC', name: '🎈 Tarvo' },
  unread: false,
  items: [],
  itemsCount: 0,
  reactions: [],
  acceptedReactions: [],
  reactionsCount: 0,
  button: null,
  list: null,
});
