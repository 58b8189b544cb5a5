import { memo } from 'react';
import { useReactiveSettings } from '@/core/state/settings';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { EmojiChip } from '@/design/avatars/EmojiChip';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { translateColorValues } from '@/design/theme/colorMaths';
import { textVariants } from '@/design/theme/variants';
import { ActiveFolderTile } from './ActiveFolderTile';
import { ArchivedFolderTileFooter } from './ArchivedFolderTileFooter';
import { FamilyLabel } from './FamilyLabel';
import { FolderTilePhoto } from './FolderTilePhoto';
import { TemplateFolderTileFooter } from './TemplateFolderTileFooter';
import type { FolderRecord, TemplateRecord } from './tileItem';

type FolderItemProps = { tileWidth: number } & (
  | { variant: 'active' | 'archived' | 'sorting'; item: FolderRecord }
  | {
      variant: 'template';
      item: TemplateRecord;
      actionDisabled?: boolean;
      onPressAction: () => void;
    }
);

const DISC = 1.6 * textVariants['headline-l'].lineHeight;
const DISC_BORDER = 3;

/** A folder, or a template of one, in every grid of folders. */
export const FolderItem = memo(function FolderItem(props: FolderItemProps) {
  const { variant, item, tileWidth } = props;
  const isFixed = useReactiveSettings('dashboard').folders.layout === 'fixed';
  const shades = translateColorValues(item.background ?? undefined);
  const [base, darkest, , , text] = shades;
  const { emoji, name } =
    variant === 'template'
      ? { emoji: props.item.emoji ?? '', name: item.name }
      : extractEmojiFromName(item.name ?? '');
  const lines =
    variant === 'sorting'
      ? { numberOfLines: 1 }
      : isFixed && { numberOfLines: 2, height: 2 * textVariants.default.lineHeight };

  const tile = (
    <Box width={tileWidth}>
      <Box style={{ backgroundColor: base }}>
        <FolderTilePhoto key={item.id} variant={variant} coverPhoto={item.coverPhoto} width={tileWidth} />
      </Box>
      <Box style={{ backgroundColor: darkest }} paddingHorizontal="s" paddingTop="m" paddingBottom="s">
        <Box marginTop="negative-xxl" marginLeft="negative-xxs" alignSelf="flex-start">
          <Shape variant="circle" size={DISC} backgroundColor={darkest}>
            <EmojiChip
              emoji={emoji}
              backgroundColor={base}
              size={DISC - 2 * DISC_BORDER}
              borderWidth={0}
              textVariant="headline-l"
            />
          </Shape>
        </Box>
        <Box variant="basicRow" columnGap="xxs">
          <Text fontWeight="bold" fullWidth minWidth={0} ellipsizeMode="tail" hexColor={text} {...lines}>
            {name}
          </Text>
          {variant === 'active' && (props.item.unreadCount ?? 0) > 0 && (
            <Shape variant="circle" size={6} backgroundColor="pinkRed" />
          )}
        </Box>
        {(variant === 'active' || variant === 'sorting') && <FamilyLabel item={props.item} color={text} />}
        {variant === 'archived' && <ArchivedFolderTileFooter item={props.item} />}
        {variant === 'template' && (
          <TemplateFolderTileFooter
            item={props.item}
            disabled={props.actionDisabled}
            onPress={props.onPressAction}
          />
        )}
      </Box>
    </Box>
  );

  if (variant !== 'active') {
    const isDimmed = variant === 'template' && props.actionDisabled;
    return (
      <Box borderRadius="folder" overflow="hidden" opacity={isDimmed ? 0.4 : 1}>
        {tile}
      </Box>
    );
  }

  return (
    <ActiveFolderTile folder={props.item} name={name ?? ''} color={text}>
      {tile}
    </ActiveFolderTile>
  );
});
