import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import type { DefaultList } from '@/core/state/settingsDefaults';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { wait } from '@/core/timing/wait';
import { TextButton as PlainTextButton } from '@/design/buttons/TextButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { useLists } from '@/features/tools/useLists';
import { canMakeTool } from '../create/toolCatalogue';
import { ChooseListItem } from './ChooseListItem';
import type { AddItemParams } from './decideDefaultList';
import { defaultListKinds } from './defaultListKinds';
import { discussionIncludesUserIds, saveDefaultListSettings } from './defaultListSettings';
import { useAddCalendarItem } from './useAddCalendarItem';

const Header = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
    TitleComponent={<TitleText title="Choose default list" />}
  />
);

/** Asks where an item goes, and goes on with adding it. */
export function ChooseDefaultList() {
  useScreenHeader(<Header />);
  const { type, setDefaultOnly, ...request } = useRoute<RouteProp<Routes, 'ChooseDefaultList'>>().params;
  const params: AddItemParams = request;
  const { addItem } = useAddCalendarItem();
  const close = useCloseScreen();
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { bottom } = usePlatformInsets();
  const { listType, title, content } = defaultListKinds[type];

  const { currentUser, loading: isUserLoading } = useCurrentUser();
  const folderIds = currentUser?.discussions?.map(({ id }) => id);
  const { lists, loading } = useLists({
    discussionId: folderIds,
    type: listType,
    // Whoever adds something has had them read a moment ago.
    fetchPolicy: setDefaultOnly ? 'cache-and-network' : 'cache-first',
  });
  const { userIds } = params;
  const isForMembers = type === 'events' || type === 'tasks';
  const fitting = lists.filter(
    ({ discussion }) =>
      !isForMembers || !userIds || discussionIncludesUserIds(discussion?.externalChatId, userIds),
  );

  const choose = async (target: DefaultList) => {
    if ((userIds?.length ?? 0) < 2) saveDefaultListSettings(type, target);
    close();
    if (setDefaultOnly) return;
    await wait(350);
    addItem(type, { ...params, ...target });
  };

  return (
    <Box flex={1} backgroundColor="white">
      <FlatList
        data={fitting}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { paddingBottom: bottom }]}
        renderItem={({ item }) => <ChooseListItem list={item} onChoose={choose} />}
        ListHeaderComponent={
          <SurfaceAwareContainer paddingVertical="m">
            <Text fontWeight="bold">{title}</Text>
            <Text variant="subtext">{`Choose your default list to save ${content} to`}</Text>
          </SurfaceAwareContainer>
        }
        ListEmptyComponent={
          loading || isUserLoading ? (
            <ActivityIndicator marginTop="xl" />
          ) : (
            <>
              <Text variant="headline-m" textAlign="center" marginHorizontal="m" marginVertical="xl">
                No lists available.
              </Text>
              {canMakeTool(listType) && (
                <PlainTextButton
                  label={`Add ${getReadableToolType(listType).toLowerCase()}`}
                  onPress={() =>
                    navigation.navigate('AddToolNavigator', {
                      screen: 'ToolFolderSelect',
                      params: { tool: listType },
                    })
                  }
                />
              )}
            </>
          )
        }
      />
    </Box>
  );
}
