import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ADD_FAMILY_CTA, FontScale } from '@/core/config/constants';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import type { TranslatedCalendarTask } from '@/core/dates/taskRecords';
import { tasksCountByStatus } from '@/core/dates/taskRules';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import type { CalendarPerson } from '@/core/state/reactiveVariables';
import { getAvatarColorForId } from '@/core/state/settings';
import { Avatar } from '@/design/avatars/Avatar';
import { Button } from '@/design/buttons/Button';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { avatarVariants } from '@/design/theme/variants';
import { setCalendarDetails } from '../../details/useCalendarDetails';
import { useAddLater } from '../../items/useAddLater';
import { ProgressRing, RING_SIZE } from './ProgressRing';

interface TaskProgressAvatarProps {
  /** The avatar stands left of the texts, or above them. */
  variant: 'horizontal' | 'vertical';
  viewDate: Date;
  user: CalendarPerson;
  /** The person's to-dos of the day. */
  data?: readonly TranslatedCalendarTask[] | undefined;
}

/** Somebody with how much of their day's to-dos is done. */
export function TaskProgressAvatar({ variant, viewDate, user, data = [] }: TaskProgressAvatarProps) {
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const { addLater, adding } = useAddLater();
  const canOpen = useCanOpen();
  if (user.id === ADD_FAMILY_CTA)
    return (
      <Head
        variant={variant}
        avatar={<Icon name="UserSilhouette" size={avatarVariants.small.width} />}
        label={user.firstName}
        isReachable={canOpen('InviteStack')}
        onPress={() => navigate('InviteStack', { screen: 'Invite' })}
      />
    );

  const { complete, total } = tasksCountByStatus(data);
  const onPress = () => {
    if (total > 0) setCalendarDetails({ display: 'tasks', items: data, user, startDate: viewDate });
    else {
      const dateISO = mergeDateAndTime(viewDate, new Date()).toISOString();
      addLater('tasks', { userIds: [user.id], dateISO });
    }
  };
  return (
    <>
      {adding}
      <Head
        variant={variant}
        avatar={
          <Avatar
            variant="small"
            uri={user.avatarUrl}
            name={user.firstName}
            backgroundColor={getAvatarColorForId(user.id)}
          />
        }
        progress={total > 0 ? complete / total : 0}
        name={user.firstName}
        label={total > 0 ? `${complete}/${total} tasks` : 'Add task'}
        isReachable={total > 0 || canOpen('TaskForm')}
        onPress={onPress}
      />
    </>
  );
}

interface HeadProps {
  variant: TaskProgressAvatarProps['variant'];
  avatar: ReactNode;
  progress?: number;
  name?: string | null;
  label: string | null;
  isReachable: boolean;
  onPress: () => void;
}

function Head({ variant, avatar, progress, name, label, isReachable, onPress }: HeadProps) {
  const isRow = variant === 'horizontal';
  return (
    <Button
      variant="unstyled"
      disabled={!isReachable}
      disabledOpacity={1}
      accessibilityLabel={[name, isReachable && label].filter(Boolean).join(' ')}
      onPress={onPress}
    >
      <Box flexDirection={isRow ? 'row' : 'column'} alignItems="center" maxWidth="100%">
        <Box width={RING_SIZE} height={RING_SIZE} alignItems="center" justifyContent="center">
          {avatar}
          {progress !== undefined && <ProgressRing progress={progress} />}
        </Box>
        <Box
          flexShrink={1}
          alignItems={isRow ? 'flex-start' : 'center'}
          marginLeft={isRow ? 'xs' : 'none'}
          marginTop={isRow ? 'none' : 'xxs'}
        >
          {name && (
            <Text variant="microtext" fontWeight="medium" numberOfLines={1}>
              {name}
            </Text>
          )}
          {isReachable && (
            <Text
              variant="microtext"
              color="ctaPrimaryText"
              numberOfLines={1}
              maxFontSizeMultiplier={isRow ? undefined : FontScale.Point1}
            >
              {label}
            </Text>
          )}
        </Box>
      </Box>
    </Button>
  );
}
