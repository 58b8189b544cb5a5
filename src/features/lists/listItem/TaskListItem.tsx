import { useReactiveVar } from '@apollo/client/react';
import { translateTodoListItemDataFragment } from '@/core/dates/todoDateLabel';
import { reactiveOverdueAsOfDate } from '@/core/state/reactiveVariables';
import { FamilyAvatar } from '@/design/avatars/FamilyAvatar';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { TaskStatus } from '@/graphql/operations.generated';
import type { ItemBodyProps } from './ChecklistItem';
import { dueFieldsOf } from './dueFieldsOf';
import { getTextProps } from './getTextProps';

export function TaskListItem({ item, textColor, status, showListName = false }: ItemBodyProps) {
  const { formattedDate, formattedTime, isRecurring, isOverdue } = translateTodoListItemDataFragment(
    dueFieldsOf(item),
    useReactiveVar(reactiveOverdueAsOfDate),
  );
  const { title, subtitle } = getTextProps(textColor, status === TaskStatus.complete);
  const listName = showListName ? item.list?.name : undefined;
  const due = [listName && '•', formattedDate, formattedTime && `@ ${formattedTime}`];
  return (
    <Box variant="basicRow" columnGap="xs">
      <Box flex={1}>
        <Box variant="basicRow" columnGap="xxs">
          <Text {...title} flexShrink={1}>
            {item.name}
          </Text>
          {isOverdue && <Icon name="ExclamationCircle" size={14} color="red" />}
        </Box>
        {(listName || formattedDate) && (
          <Box variant="basicRow" columnGap="xxs">
            {listName && (
              <Text {...subtitle} flexShrink={1}>
                {listName}
              </Text>
            )}
            {formattedDate && (
              <Text {...subtitle} flexShrink={0}>
                {due.filter(Boolean).join(' ')}
              </Text>
            )}
            {formattedDate && (isRecurring || item.originalOccurringOn) && (
              <Icon name="Sync2" size={9} color={textColor} />
            )}
          </Box>
        )}
      </Box>
      <FamilyAvatar users={item.users ?? []} variant="listItem" maxLength={3} avatarOnly />
    </Box>
  );
}
