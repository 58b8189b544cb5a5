import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { ToolKind } from '@/core/config/toolKinds';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { openRoute } from '@/core/navigation/navigationRef';
import type { Routes } from '@/core/navigation/routes';
import { wait } from '@/core/timing/wait';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { getTools } from './toolCatalogue';
import { useCreateTool } from './useCreateTool';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title="New tool" />}
  />
);

/** All kinds of tools, to make one in the folder at hand. */
export function AddTools() {
  useScreenHeader(header);
  const navigation = useNavigation<NavigationProp<Routes>>();
  const close = useCloseScreen();
  const { discussion } = useDiscussionByExternalChatId();
  const { handleCreateTool } = useCreateTool();
  const sayNotAdded = useNotSavedNotice('Not added');
  const [chosen, setChosen] = useState<ToolKind>();

  const create = async (tool: ToolKind, discussionId: string) => {
    const created = await handleCreateTool({ tool, discussionId });
    if (!created) {
      sayNotAdded();
      return;
    }
    // Somebody who has gone on to another screen isn't called back.
    if (!navigation.isFocused()) return;
    close();
    await wait(100);
    openRoute('Discussion', created.screenAndParams);
  };
  const choose = async (tool: ToolKind) => {
    if (chosen) return;
    if (!discussion) {
      navigation.navigate('AddToolNavigator', { screen: 'ToolFolderSelect', params: { tool } });
      return;
    }
    setChosen(tool);
    await create(tool, discussion.id);
    setChosen(undefined);
  };

  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { paddingVertical: 10 }]}
      >
        {getTools().map(({ id, name }) => (
          <ToolItem
            key={id}
            name={name}
            iconName={getIconNameByToolType(id)}
            isBeingAdded={id === chosen}
            onPress={() => void choose(id)}
          />
        ))}
      </ScrollView>
    </Box>
  );
}

interface ToolItemProps {
  name: string;
  iconName: GlyphName;
  isBeingAdded: boolean;
  onPress: () => void;
}

function ToolItem({ name, iconName, isBeingAdded, onPress }: ToolItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow
      showChevron={!isBeingAdded}
      showLoadingIndicator={isBeingAdded}
      paddingHorizontal={gutter}
      onPress={onPress}
    >
      <Box variant="basicRow" columnGap="s" style={{ paddingVertical: 6 }}>
        <SimpleShadow offset={[0, 1]} distance={4} opacity={0.1} borderRadius="colorChip">
          <Box
            width={38}
            height={38}
            alignItems="center"
            justifyContent="center"
            backgroundColor="white"
            borderRadius="colorChip"
          >
            <Icon name={iconName} size={20} />
          </Box>
        </SimpleShadow>
        <Text fontWeight="medium">{name}</Text>
      </Box>
    </TouchableRow>
  );
}
