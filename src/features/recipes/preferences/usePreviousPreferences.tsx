import { useReactiveVar } from '@apollo/client/react';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useCanOpen, useCloseScreen } from '@/core/navigation/navigationHelpers';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { TextButton } from '@/design/buttons/TextButton';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { IconWithColorDot } from '@/design/icons/IconWithColorDot';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { SheetList } from '@/design/sheets/SheetList';
import { useBottomSheet } from '@/design/sheets/useBottomSheet';
import type { AuthenticatedUserInfoFragment } from '@/graphql/operations.generated';
import { useSaveOnce } from '../useSaveOnce';
import type { PreferenceSteps } from './preferenceSteps';
import { useUpdateMealPlanPreference } from './useUpdateMealPlanPreference';

type PreferenceSet = NonNullable<AuthenticatedUserInfoFragment['mealPlanPreferences']>[number];

/** Offers what the user has set on other meal plans. Gives the sheet to draw, and what opens it. */
export function usePreviousPreferences(params: PreferenceSteps['Diet']) {
  const [Sheet, show, hide] = useBottomSheet();
  const all = useReactiveVar(reactiveCurrentUser)?.mealPlanPreferences ?? [];
  const sets = all.filter(({ list }) => list?.id !== params.listId);
  const { handleUpdateMealPlanPreference } = useUpdateMealPlanPreference();
  const { save } = useSaveOnce();
  const navigation = useNavigation();
  const canOpen = useCanOpen();
  const close = useCloseScreen();
  const { bottom } = usePlatformInsets();

  const take = async ({ diet, allergies, dislikes, numberOfAdults, numberOfChildren }: PreferenceSet) => {
    Analytics.track('tap_previous_preferences_option');
    const values = { diet, allergies, dislikes, numberOfAdults, numberOfChildren };
    await handleUpdateMealPlanPreference(params.listId, values);
    if (!navigation.isFocused()) return;
    hide();
    if (canOpen('AIMealPlanPrompt')) navigation.dispatch(StackActions.replace('AIMealPlanPrompt', params));
    else close();
  };
  const sheet = (
    <Sheet snapPoints={['50%']} showBackdrop>
      <Box flex={1} paddingTop="l" paddingHorizontal="l" rowGap="s">
        <Text role="heading" variant="display-m" fontWeight="medium">
          Use Previous Preferences?
        </Text>
        <Text>We noticed you have preferences set elsewhere, would you like to use them now?</Text>
        <SheetList
          data={sets}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => <PreferenceSetRow set={item} onPress={() => save(() => take(item))} />}
        />
        <TextButton
          label="No thanks, I'll start fresh instead."
          color="red"
          padding="s"
          style={{ marginBottom: bottom }}
          onPress={hide}
        />
      </Box>
    </Sheet>
  );
  return { sheet, show, count: sets.length };
}

function PreferenceSetRow({ set, onPress }: { set: PreferenceSet; onPress: () => void }) {
  const folders = useReactiveVar(reactiveCurrentUser)?.discussions;
  const background = folders?.find(({ id }) => id === set.discussion?.id)?.background;
  const folderName = set.discussion?.name;
  return (
    <TouchableRow alignItems="stretch" paddingVertical="s" columnGap="m" showChevron onPress={onPress}>
      <Icon name="FadersSimple" />
      <Box flex={1} rowGap="xxs">
        <Text fontWeight="medium">{set.list?.name}</Text>
        <Box variant="basicRow" columnGap="xs">
          <IconWithColorDot icon="FolderSolid" iconSize={14} dotSize={8} dotColor={background ?? undefined} />
          <Text variant="metadata-m">
            {folderName ? `In: ${extractEmojiFromName(folderName).name}` : 'Unknown folder...'}
          </Text>
        </Box>
      </Box>
    </TouchableRow>
  );
}
