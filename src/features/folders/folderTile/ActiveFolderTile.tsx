import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import type { ReactNode } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Button } from '@/design/buttons/Button';
import { Ellipsis } from '@/design/headers/Ellipsis';
import { Box } from '@/design/primitives/Box';
import type { ColorInput } from '@/design/theme/colorMaths';
import { useFolderActionsMenu } from '../data/useFolderActionsMenu';
import type { FolderRecord } from './tileItem';

interface ActiveFolderTileProps {
  folder: FolderRecord;
  /** Without its emoji. */
  name: string;
  color: ColorInput;
  /** The tile. */
  children: ReactNode;
}

/** Makes a tile open its folder, and offer what can be done with it. */
export function ActiveFolderTile({ folder, name, color, children }: ActiveFolderTileProps) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { onPress } = useFolderActionsMenu();
  const showActions = onPress(folder);
  const open = () =>
    navigation.navigate('Discussion', { externalChatId: folder.externalChatId ?? undefined });
  const showActionsAfterTick = () =>
    impactAsync(ImpactFeedbackStyle.Light)
      .catch(() => {})
      .then(showActions);
  return (
    <Box borderRadius="folder" overflow="hidden">
      <Button
        alignItems="stretch"
        accessibilityLabel={folder.unreadCount ? `${name}, unread` : name}
        onPress={open}
        onLongPress={showActionsAfterTick}
      >
        {children}
      </Button>
      {/* Beside the tile's own button, so that either can be reached by itself. */}
      <Button
        position="absolute"
        right={0}
        bottom={0}
        width={56}
        height={44}
        paddingRight="s"
        alignItems="flex-end"
        justifyContent="center"
        accessibilityLabel={`${name} options`}
        onPress={showActions}
      >
        <Ellipsis size={4} color={color} />
      </Button>
    </Box>
  );
}
