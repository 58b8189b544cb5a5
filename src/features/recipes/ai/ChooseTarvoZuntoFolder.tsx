import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TitleText } from '@/design/headers/TitleText';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column, SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { Emoji } from '@/design/text/Emoji';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDiscussionList } from '@/features/folders/data/useDiscussionList';
import { FolderSelectItem } from '@/features/folders/FolderSelectItem';
import { useUpdateTarvoZuntoEventsFolder } from './useUpdateTarvoZuntoEventsFolder';

export function ChooseTarvoZuntoFolder() {
  const { discussions, hasNextPage, cursor, fetchMore, refreshing, onRefresh } = useDiscussionList();
  const { setTarvoZuntoEventsFolder } = useUpdateTarvoZuntoEventsFolder();
  const sayNotSaved = useNotSavedNotice();
  const goBack = useGoBack();
  const { bottom } = usePlatformInsets();
  useScreenHeader(<ChooseTarvoZuntoFolderHeader />);

  const choose = setTarvoZuntoEventsFolder
    ? (id: string) => {
        setTarvoZuntoEventsFolder(id).catch(sayNotSaved);
        goBack();
      }
    : undefined;
  return (
    <FlatList
      data={discussions ?? []}
      extraData={choose}
      keyExtractor={({ id }) => id}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ ...column, paddingBottom: bottom }}
      ListHeaderComponent={ListHeader}
      refreshing={refreshing}
      onRefresh={onRefresh}
      onEndReachedThreshold={DEFAULT_PAGINATION_THRESHOLD}
      onEndReached={() => {
        if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
      }}
      renderItem={({ item }) => (
        <FolderSelectItem discussion={item} onPress={choose && (() => choose(item.id))} />
      )}
    />
  );
}

const ChooseTarvoZuntoFolderHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={3}
    TitleComponent={<TitleText title="Save Tarvo Zunto events to..." numberOfLines={2} />}
  />
);

const ListHeader = () => (
  <SurfaceAwareContainer paddingVertical="m">
    <Emoji variant="display-xxxl" textAlign="center">
      ⚡
    </Emoji>
    <Text role="heading" variant="display-xl" fontWeight="medium" textAlign="center">
      Tarvo Zunto events
    </Text>
    <Text fontWeight="bold" marginTop="l">
      Folder
    </Text>
    <Text variant="metadata-m">Choose folder to add Tarvo Zunto events to</Text>
  </SurfaceAwareContainer>
);
