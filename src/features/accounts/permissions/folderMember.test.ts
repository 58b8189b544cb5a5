import { expect, test } from 'vitest';
import { type MemberKind, memberKind } from './folderMember';

const PEOPLE = ['me', 'owner', 'member', 'outsider'];

test.each<[who: string, given: Partial<Parameters<typeof memberKind>[0]>, expected: MemberKind[]]>([
  ['a plain member', {}, ['leave', 'owner', 'none', 'add']],
  ['the owner', { currentUserId: 'owner' }, ['remove', 'owner', 'remove', 'add']],
  [
    'somebody who makes a folder',
    { hasFolder: false, ownerId: undefined, memberIds: ['me'] },
    ['owner', 'add', 'add', 'add'],
  ],
])('%s may do this with the people of a folder', (_, given, expected) => {
  const kinds = PEOPLE.map((userId) =>
    memberKind({
      userId,
      currentUserId: 'me',
      ownerId: 'owner',
      memberIds: ['me', 'owner', 'member'],
      hasFolder: true,
      isSelected: false,
      ...given,
    }),
  );
  expect(kinds).toEqual(expected);
});
