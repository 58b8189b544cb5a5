import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { Routes } from '@/core/navigation/routes';
import { getSettingsValue, saveSettingsFields, useReactiveSettings } from '@/core/state/settings';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { EmojiChip } from '@/design/avatars/EmojiChip';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { BackHeader } from '@/design/headers/BackHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { FilterList } from './FilterList';

function toggleFolder(externalChatId: string): void {
  const { [externalChatId]: excluded, ...others } = getSettingsValue('calendar').excludedFolders;
  saveSettingsFields('calendar', {
    excludedFolders: excluded ? others : { ...others, [externalChatId]: [] },
  });
}

/** The folders whose events and to-dos the calendar shows. */
export function Folders() {
  useScreenHeader(
    <BackHeader title="Folders" titleWidthRatio={1} RightAlignedComponent={<NewFolderButton />} />,
  );
  const { excludedFolders } = useReactiveSettings('calendar');
  const { currentUser } = useCurrentUser('cache-and-network');
  return (
    <FilterList>
      {currentUser?.discussions?.map(({ externalChatId, name, background }) => {
        const title = extractEmojiFromName(name ?? '');
        return externalChatId ? (
          <OptionToggleButton
            key={externalChatId}
            label={title.name}
            LeftAlignedComponent={<EmojiChip emoji={title.emoji} backgroundColor={background || 'white'} />}
            selected={!excludedFolders[externalChatId]}
            onPress={() => toggleFolder(externalChatId)}
          />
        ) : null;
      })}
    </FilterList>
  );
}

function NewFolderButton() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  return <TextButton label="New folder" onPress={() => navigation.navigate('FolderForm')} />;
}
