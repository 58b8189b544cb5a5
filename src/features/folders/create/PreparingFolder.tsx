import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { AI_GENERATING_TIMEOUT } from '@/core/config/constants';
import { tellChange } from '@/core/data/changes';
import type { Routes } from '@/core/navigation/routes';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { ActionButton } from '@/design/buttons/ActionButton';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import type { ToolRecord } from '@/features/tools/toolRecord';
import { getIconNameByToolType } from '@/features/tools/toolTypes';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useStacks } from '../data/useStacks';

/** Waits for the tools that the assistant puts into a new folder, and shows them. */
export function PreparingFolder() {
  const { bottom } = usePlatformInsets();
  const navigation = useNavigation<NavigationProp<Routes>>();
  return (
    <Box flex={1} backgroundColor="white">
      <ScreenWithBackground variant="purple">
        <SurfaceAwareContainer
          useTabletMaxWidth
          alignSelf="center"
          alignItems="center"
          paddingVertical="xl"
          rowGap="s"
        >
          <Icon name="Stars" size={38} />
          <Text role="heading" variant="display-xxl" fontWeight="medium" textAlign="center">
            Tarvo is preparing your folder.
          </Text>
          <Text textAlign="center">
            The following tools are being added to get you started. Explore and customize the folder to make
            it your own!
          </Text>
        </SurfaceAwareContainer>
      </ScreenWithBackground>
      <ToolList />
      <ScreenFooter style={{ paddingBottom: bottom }}>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="s">
          <ActionButton
            variant="primaryAction"
            label="OK"
            height={50}
            onPress={() => navigation.getParent()?.goBack()}
          />
        </SurfaceAwareContainer>
      </ScreenFooter>
    </Box>
  );
}

function ToolList() {
  const { externalChatId } = useRoute<RouteProp<Routes, 'PreparingFolder'>>().params;
  const { discussion } = useDiscussionByExternalChatId({ externalChatId });
  const { data: stacks } = useStacks(discussion?.id);

  // In case the news that the tools are there gets lost.
  const isWaiting = discussion !== undefined && !discussion.aiToolsCreatedAt;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => tellChange(), AI_GENERATING_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  if (!discussion?.aiToolsCreatedAt)
    return (
      <Box flex={1} alignItems="center" justifyContent="center" rowGap="m" padding="xl">
        <ActivityIndicator noFill size="large" />
        <Text textAlign="center">Selecting Tools For This Folder Will Take A Few Seconds.</Text>
      </Box>
    );
  return (
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" flex={1}>
      <FlatList
        data={stacks?.flatMap(({ items }) => items ?? [])}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => (
          <Tool
            name={item.name || getReadableToolType((item as ToolRecord).__typename)}
            iconName={getIconNameByToolType((item as ToolRecord).__typename)}
            description={item.aiDescription}
          />
        )}
      />
    </SurfaceAwareContainer>
  );
}

interface ToolProps {
  name: string | null;
  iconName: GlyphName;
  description: string | null;
}

const Tool = ({ name, iconName, description }: ToolProps) => (
  <Box variant="basicRow" columnGap="s" paddingTop="m">
    <Box
      width={56}
      height={56}
      alignItems="center"
      justifyContent="center"
      borderWidth={1}
      borderColor="neutralGrey"
      borderRadius="colorChip"
    >
      <Icon name={iconName} size={24} />
    </Box>
    <Box flex={1}>
      <Text fontWeight="medium">{name}</Text>
      {description ? (
        <Text variant="subtext" color="greyDarkest">
          {description}
        </Text>
      ) : null}
    </Box>
  </Box>
);
