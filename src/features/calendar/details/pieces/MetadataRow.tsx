import { translateMinutesBeforeToReadableValues } from '@/core/reminders/reminderMinutes';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { getNotifyDescription } from '@/core/texts/formatting';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { type ColorInput, textColorProp } from '@/design/theme/colorMaths';
import { NotifyType } from '@/graphql/operations.generated';

interface MetadataRowProps {
  collaborators?: readonly { firstName: string | null }[] | undefined;
  folderName?: string | undefined;
  minutesBefore?: readonly number[] | null | undefined;
  notifyType?: NotifyType | null | undefined;
  color?: ColorInput | undefined;
  startTime?: Date | undefined;
}

/** "Ann, Bo and 2 more" */
export function joinNames(people: readonly { firstName: string | null }[]): string {
  const names = people.map(({ firstName }) => firstName ?? '');
  if (names.length < 3) return names.join(' and ');
  return `${names.slice(0, 2).join(', ')} and ${names.length - 2} more`;
}

function describeReminder(minutes: number, notifyType: NotifyType, startTime: Date): string {
  const notifyAmount = translateMinutesBeforeToReadableValues(minutes, notifyType);
  return getNotifyDescription({ notify: true, notifyAmount, notifyType, startTime, short: true });
}

/** Where an item belongs, when it reminds and whom it concerns. */
export function MetadataRow({
  collaborators = [],
  folderName,
  minutesBefore,
  notifyType,
  color = 'greyDarkest',
  startTime = new Date(),
}: MetadataRowProps) {
  const reminder = minutesBefore?.[0];
  const groups: [GlyphName, string | undefined][] = [
    ['FolderSolid', extractEmojiFromName(folderName ?? '').name],
    [
      'BellFilled',
      reminder === undefined
        ? undefined
        : describeReminder(reminder, notifyType ?? NotifyType.minutes, startTime),
    ],
    ['User', joinNames(collaborators)],
  ];
  return (
    <Box variant="basicRow" flexWrap="wrap" columnGap="s">
      {groups.map(
        ([icon, text]) =>
          text && (
            <Box key={icon} variant="basicRow" flexShrink={1} columnGap="xxs">
              <Icon name={icon} size={12} color={color} />
              <Text
                variant="microtext"
                fontWeight="medium"
                numberOfLines={1}
                flexShrink={1}
                {...textColorProp(color)}
              >
                {text}
              </Text>
            </Box>
          ),
      )}
    </Box>
  );
}
