import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { format } from 'date-fns';
import type { ReactNode } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { Routes } from '@/core/navigation/routes';
import type { CompareColumn } from '@/core/state/reactiveVariables';
import { Avatar } from '@/design/avatars/Avatar';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { avatarVariants } from '@/design/theme/variants';
import { AllDayEventsHeader } from '../allDay/AllDayEventsHeader';
import { useComparedItems } from './useComparedItems';

interface UserHeaderProps extends CompareColumn {
  /** The place of the column. */
  fieldId: number;
}

/** The head of a column: whose day it is, and which. */
export function UserHeader({ fieldId, ...column }: UserHeaderProps) {
  const { user, date } = column;
  const navigation = useNavigation<NavigationProp<Routes>>();
  // The column below asks the server.
  const { events, tasks, mealPlans } = useComparedItems(column, 'cache-only');
  return (
    <Box paddingHorizontal="xxs" paddingBottom="xxs">
      <Box borderWidth={1} borderColor="whiteDarkest" borderRadius="calendarEvent">
        <ButtonRow
          label={user?.firstName ?? 'Choose'}
          LeftAlignedComponent={
            user ? (
              <Avatar variant="xxxsmall" name={user.firstName} uri={user.avatarUrl} />
            ) : (
              <Icon name="UserSilhouette" size={avatarVariants.xxxsmall.width} />
            )
          }
          onPress={() =>
            navigation.navigate('ChooseFamily', { fieldId, selectedUserIds: user ? [user.id] : [] })
          }
        />
        <Divider />
        <ButtonRow
          label={format(date, dateDisplayFormat.calendarDay)}
          LeftAlignedComponent={<Icon name="Calendar" size={16} />}
          onPress={() => navigation.navigate('ChooseDay', { fieldId, selectedDay: date.toISOString() })}
        />
      </Box>
      <AllDayEventsHeader
        viewDate={date}
        events={events}
        tasks={tasks}
        mealPlans={mealPlans}
        hasShadow={false}
        hasHorizontalSpacing={false}
        showSuggestions={false}
      />
    </Box>
  );
}

interface ButtonRowProps {
  label: string;
  LeftAlignedComponent: ReactNode;
  onPress: () => void;
}

const ButtonRow = ({ label, LeftAlignedComponent, onPress }: ButtonRowProps) => (
  <TouchableRow padding="xs" accessibilityLabel={label} onPress={onPress}>
    <Box width={28}>{LeftAlignedComponent}</Box>
    <Text flex={1} variant="subtext" numberOfLines={1}>
      {label}
    </Text>
    <Icon name="CaretDown" size={12} />
  </TouchableRow>
);
