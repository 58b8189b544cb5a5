import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { memo } from 'react';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { translateColorValues } from '@/design/theme/colorMaths';
import type { StackRecord } from '@/features/tools/toolRecord';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { PreviewComponent } from './previews/PreviewComponent';
import { TileLayer } from './TileLayer';
import { useToolActionsMenu } from './useToolActionsMenu';

interface SubfolderPreviewTileProps {
  variant?: 'default' | 'condensed';
  subfolder: StackRecord;
  tileWidth: number;
  disabled?: boolean | undefined;
  disabledOpacity?: number | undefined;
}

/** A subfolder of the folder on screen, drawn as a pile. */
export const SubfolderPreviewTile = memo(function SubfolderPreviewTile({
  variant = 'default',
  subfolder,
  tileWidth,
  disabled = false,
  disabledOpacity = 0.5,
}: SubfolderPreviewTileProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const place = useRoute().params as { stackId?: string } | undefined;
  const { externalChatId, discussion } = useDiscussionByExternalChatId();
  const { showToolActionsMenu } = useToolActionsMenu({ externalChatId, stackId: place?.stackId });
  const shades = translateColorValues(discussion?.background ?? undefined);
  const [, darkest, , mid, text] = shades;
  const title = subfolder.name || DEFAULT_TOOL_TITLE;

  const open = () => {
    Analytics.track('tap_folder_tile', { type: 'subfolder' });
    if (externalChatId) navigation.navigate('StackDisplay', { stackId: subfolder.id, externalChatId });
  };

  return (
    <Button
      alignItems="stretch"
      disabled={disabled}
      disabledOpacity={disabledOpacity}
      accessibilityLabel={`${title}, Subfolder`}
      onPress={open}
      onLongPress={showToolActionsMenu}
    >
      <Box alignItems="center">
        <TileLayer widthPercentage="80%" gradientOpacity={0.05} backgroundColor={darkest} />
        <TileLayer widthPercentage="90%" gradientOpacity={0.025} backgroundColor={darkest} />
        <Box width="100%" borderRadius="folder" padding="s" style={{ backgroundColor: darkest }}>
          <Text variant="subtext" fontWeight="bold" numberOfLines={1} hexColor={mid}>
            {title}
          </Text>
          <Text variant="microtext" fontWeight="medium" numberOfLines={1} hexColor={text}>
            Subfolder
          </Text>
          {variant === 'default' && (
            <PreviewComponent tool={subfolder} shades={shades} tileWidth={tileWidth} />
          )}
        </Box>
      </Box>
    </Button>
  );
});
