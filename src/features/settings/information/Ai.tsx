import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { AI_EMAIL } from '@/core/config/constants';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { canOpenInFolder } from '@/core/navigation/folderScreens';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { TextButton } from '@/design/buttons/TextButton';
import { pictures } from '@/design/images/assetImages';
import { Text } from '@/design/primitives/Text';
import type { SpacingName } from '@/design/theme/styleInputs';
import { useAddCalendarItem } from '@/features/folders/defaultLists/useAddCalendarItem';
import { InformationPage } from './InformationPage';

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" variant="headline-l" fontWeight="bold" marginBottom="s">
    {title}
  </Text>
);

interface ShortcutProps {
  label: string;
  marginBottom?: SpacingName;
  onPress: () => void;
}

const Shortcut = ({ label, marginBottom = 'xxl', onPress }: ShortcutProps) => (
  <TextButton label={label} alignSelf="flex-start" marginBottom={marginBottom} onPress={onPress} />
);

/** What the assistant does, each with a way to try it. */
export function Ai() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const { addMeal } = useAddCalendarItem();
  const { currentUser } = useCurrentUser();
  const folder = currentUser?.appSetting?.defaultTarvoZuntoDiscussion?.name ?? '🏡 Home';
  const startTool = (id: 'TaskList' | 'Note') =>
    navigation.navigate('AddToolNavigator', {
      screen: 'ToolFolderSelect',
      params: { tool: id, openAIPromptOnMount: true },
    });
  return (
    <InformationPage
      picture={pictures['static-settings-screens/story-time']}
      kicker="Tarvo Zunto AI"
      kickerColor="purpleLight"
      headline="Spend your time with your family and let AI to take care of busy work."
    >
      <Text marginBottom="xxl">
        Tarvo Zunto AI helps you quickly add events, plan meals, create folders, and more.
      </Text>

      <Text role="heading" variant="headline-m" fontWeight="bold">
        Events
      </Text>
      <Text marginBottom="s">
        Forward any email to <Text fontWeight="bold">{AI_EMAIL}</Text> and Tarvo will turn it into an events
        and add it to your calendar.
      </Text>
      <Text marginBottom="s">
        You can only forward emails from the email address used for your Tarvo account:{' '}
        <Text fontWeight="bold">{currentUser?.email}</Text>
      </Text>
      <Text marginBottom="s">
        Events created with Tarvo Zunto AI will be added to <Text fontWeight="bold">{folder}</Text>
      </Text>
      {canOpen('ChooseTarvoZuntoFolder') && (
        <Shortcut
          label="📂 Change folder where events go"
          marginBottom="s"
          onPress={() => navigation.navigate('ChooseTarvoZuntoFolder')}
        />
      )}
      <Shortcut
        label="📨 Update my email address"
        onPress={() => navigation.navigate('SettingsStack', { screen: 'EditProfile' })}
      />

      {canOpen('RecipeSearch') && (
        <>
          <Heading title="Meals" />
          <Text marginBottom="s">
            Describe your meal preferences in just a few steps and Tarvo Zunto AI will create a variety of
            meals you can choose from.
          </Text>
          <Shortcut
            label="🍽️ Create a meal for me"
            onPress={() => addMeal({ date: new Date().toISOString() })}
          />
        </>
      )}

      <Heading title="Folders" />
      <Text marginBottom="s">
        Describe what you are trying to organize and Tarvo Zunto AI will create a folder and start tools for
        you. The more detailed you are, the better!
      </Text>
      <Shortcut
        label="📂 Create a folder for me"
        onPress={() => navigation.navigate('FolderForm', { screen: 'NewFolder' })}
      />

      <Heading title="Tools" />
      <Text marginBottom="s">
        If you need help creating a to-do list or note, simply describe your goal and Tarvo Zunto AI will give
        you a head-start on getting organized.
      </Text>
      <Shortcut label="📋 Start a to-do list for me" marginBottom="s" onPress={() => startTool('TaskList')} />
      {canOpenInFolder('Note') && (
        <Shortcut label="📝 Start a note for me" onPress={() => startTool('Note')} />
      )}
    </InformationPage>
  );
}
