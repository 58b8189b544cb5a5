import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { wait } from '@/app/config/wait';
import { useCloseScreen } from '@/app/navigation/navigationHelpers';
import { openRoute } from '@/app/navigation/navigationRef';
import type { Routes } from '@/app/navigation/routes';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { type GlyphName, Icon } from '@/shared/components/icons/Icon';
import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import { SimpleShadow } from '@/shared/components/shadows/SimpleShadow';
import { useNotSavedNotice } from '@/shared/components/toasts/useNotSavedNotice';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { getIconNameByToolType } from '../tools/toolTypes';
import { getTools } from './toolCatalogue';
import { type ToolChoice, useCreateTool } from './useCreateTool';

const header = (
  <ScreenHeader
    variant="modalCenteredTitle"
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
  const isBusy = useRef(false);

  const create = async (tool: ToolChoice, discussionId: string) => {
    const created = await handleCreateTool({ tool, discussionId });
    if (!created) {
      sayNotAdded();
      return;
    }
    close();
    await wait(100);
    openRoute('Discussion', created.screenAndParams);
  };
  const choose = async (tool: ToolChoice) => {
    if (isBusy.current) return;
    if (!discussion) {
      navigation.navigate('AddToolNavigator', { screen: 'ToolFolderSelect', params: { tool } });
      return;
    }
    isBusy.current = true;
    await create(tool, discussion.id);
    isBusy.current = false;
  };

  return (
    <Box flex={1} backgroundColor="white">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingVertical: 10 }}>
        {getTools().map(({ id, name }) => (
          <ToolItem
            key={id}
            name={name}
            iconName={getIconNameByToolType(id)}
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
  onPress: () => void;
}

function ToolItem({ name, iconName, onPress }: ToolItemProps) {
  const gutter = useSurfaceAwareGutters();
  return (
    <TouchableRow showChevron paddingHorizontal={gutter} onPress={onPress}>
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
