import { useRoute } from '@react-navigation/native';
import { memo } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { Button } from '@/design/buttons/Button';
import { FolderColorSidebar } from '@/design/layout/FolderColorSidebar';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { translateColorValues } from '@/design/theme/colorMaths';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { useEditStarredTool } from '@/features/tools/useEditStarredTool';
import { FavoriteIndicator } from './FavoriteIndicator';
import { canOpenTool, openTool } from './openTool';
import { PreviewComponent } from './previews/PreviewComponent';
import { useToolActionsMenu } from './useToolActionsMenu';

export type ToolTileVariant = 'default' | 'condensed' | 'condensed-with-emoji';

export const ESTIMATED_CONDENSED_TILE_HEIGHT = 60;
const STAR_AREA = 24 + 8;

interface ToolPreviewTileProps {
  variant?: ToolTileVariant | undefined;
  tool: ToolRecord;
  tileWidth: number;
  disabled?: boolean | undefined;
  disabledOpacity?: number | undefined;
  /** Runs before the tool opens. */
  onPressItem?: (() => void) | undefined;
  /** Runs when a change of the star is saved. */
}

/** A tool, wherever the app shows one among others. */
export const ToolPreviewTile = memo(function ToolPreviewTile({
  variant = 'default',
  tool,
  tileWidth,
  disabled = false,
  disabledOpacity = 0.5,
  onPressItem,
}: ToolPreviewTileProps) {
  const place = useRoute().params as { externalChatId?: string; stackId?: string } | undefined;
  const { showToolActionsMenu } = useToolActionsMenu({
    externalChatId: place?.externalChatId,
    stackId: place?.stackId,
  });
  const { handleEditStarredTool } = useEditStarredTool();
  const sayNotSaved = useNotSavedNotice();
  const isCondensed = variant.includes('condensed');
  const shades = translateColorValues(tool.discussion?.background ?? undefined);
  const [base, darkest, , mid, text] = shades;
  const { __typename: type, name } = tool;
  const kind = getReadableToolType(type);
  const opens = canOpenTool(tool);

  const toggleFavorite = async () => {
    if (!type) return;
    try {
      await handleEditStarredTool({ id: tool.id, type, favorite: !tool.favorite });
    } catch (error) {
      sendError(error);
      sayNotSaved(error);
    }
  };

  return (
    <Box borderRadius="folder" overflow="hidden">
      <Button
        alignItems="stretch"
        padding="s"
        style={{ backgroundColor: darkest }}
        disabled={disabled}
        disabledOpacity={disabledOpacity}
        accessibilityLabel={`${name ?? ''}, ${kind}`}
        disableFeedback={!opens}
        onPress={opens ? () => openTool(tool, onPressItem) : undefined}
        onLongPress={variant === 'default' ? showToolActionsMenu : undefined}
      >
        <Box>
          <Box variant="basicRowTopAligned" columnGap="xs">
            <Box flex={1} style={!isCondensed && { paddingRight: STAR_AREA }}>
              <Text variant="subtext" fontWeight="bold" numberOfLines={1} hexColor={mid}>
                {name}
              </Text>
              <Text variant="microtext" fontWeight="medium" numberOfLines={1} hexColor={text}>
                {kind}
              </Text>
            </Box>
            {variant === 'condensed-with-emoji' && (
              <Emoji variant="headline-l">{extractEmojiFromName(tool.discussion?.name ?? '').emoji}</Emoji>
            )}
          </Box>
          {!isCondensed && <PreviewComponent tool={tool} shades={shades} tileWidth={tileWidth} />}
        </Box>
      </Button>
      {isCondensed ? (
        <FolderColorSidebar color={base} width={5} />
      ) : (
        // Beside the tile's own button, so that either can be reached by itself.
        <Box position="absolute" top={12} right={12}>
          <FavoriteIndicator name={name ?? ''} isFavorite={tool.favorite === true} onPress={toggleFavorite} />
        </Box>
      )}
    </Box>
  );
});
