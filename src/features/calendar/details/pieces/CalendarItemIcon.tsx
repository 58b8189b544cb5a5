import { extractEmojiFromName } from '@/core/texts/emojiName';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Emoji } from '@/design/text/Emoji';
import type { TextVariant } from '@/design/theme/variants';
import { Source } from '@/graphql/operations.generated';

const LOGOS: Partial<Record<Source, GlyphName>> = {
  [Source.google]: 'GoogleCalendarActive',
  [Source.apple]: 'LoginAppleLogo',
  [Source.live_connect]: 'OutlookLogo',
  [Source.exchange]: 'ExchangeLogo',
  [Source.office365]: 'Office365Logo',
  [Source.teamsnap]: 'TeamsnapLogo',
};
const LEVEL_WITH_TEXT: readonly Source[] = [Source.google, Source.teamsnap];

interface CalendarItemIconProps {
  source?: Source | null | undefined;
  compact?: boolean | undefined;
  emoji?: string | null | undefined;
  folderName?: string | null | undefined;
  iconSize?: number | undefined;
  textVariant?: TextVariant | undefined;
}

/** The logo of the calendar that an item comes from; of the family's own, its emoji or that of its folder. */
export function CalendarItemIcon({
  source,
  compact = false,
  emoji,
  folderName,
  iconSize = 16,
  textVariant = 'metadata-s',
}: CalendarItemIconProps) {
  if (compact) return null;
  const logo = source && LOGOS[source];
  if (logo)
    return (
      <Box marginTop={LEVEL_WITH_TEXT.includes(source) ? 'none' : 'negative-xxxs'}>
        <Icon name={logo} size={iconSize} />
      </Box>
    );
  const shown = emoji?.trim() ? emoji : extractEmojiFromName(folderName ?? '').emoji;
  return shown ? <Emoji variant={textVariant}>{shown}</Emoji> : null;
}
