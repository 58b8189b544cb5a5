import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { FORM_FIELD_ITEM_MIN_HEIGHT, TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { Button } from '@/design/buttons/Button';
import { ColorPickerField } from '@/design/pickers/ColorPickerField';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { useDiscussionById } from '@/features/folders/data/folderLookups';
import { useTypeOfListsByDiscussionId } from '@/features/folders/defaultLists/useTypeOfListsByDiscussionId';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { FormFieldSubGroup } from './FormFieldSubGroup';
import { SelectedColor, SelectedColorButton } from './SelectedColor';

interface FolderValues {
  createdFromDiscussionId: string | undefined;
  listId: string | null;
  sectionId?: string | null;
  background?: string | null;
}

interface TopicFieldProps {
  listType: ListTypeEnum;
  /** Offers a colour of its own instead of the folder's. */
  hasColor?: boolean;
  /** Another folder was chosen. */
  onChoose?: (folderId: string) => void;
}

/** The folder that an event or a to-do belongs to, and its colour. */
export function TopicField({ listType, hasColor = false, onChoose }: TopicFieldProps) {
  const { navigate } = useNavigation();
  const { setValue } = useFormContext<FolderValues>();
  const [folderId, background] = useWatch<FolderValues, ['createdFromDiscussionId', 'background']>({
    name: ['createdFromDiscussionId', 'background'],
  });
  const folder = useDiscussionById(folderId);
  const { emoji, name } = extractEmojiFromName(folder?.name ?? '');
  const folderColor = folder?.background || TARVO_DEFAULT_COLORS[0];
  const colors = { primaryColor: background || folderColor, secondaryColor: folderColor };
  const [isColorOpen, setIsColorOpen] = useState(false);
  const closeColor = () => setIsColorOpen(false);
  const [isPicked, setIsPicked] = useState(false);
  useFolderList(listType, folderId, isPicked);

  const claimResult = usePickerResult('selectTopic', (picked) => {
    if (picked === folderId) return;
    setIsPicked(true);
    setValue('createdFromDiscussionId', picked, { shouldDirty: true, shouldTouch: true });
    // They belong to the folder that was left.
    setValue('listId', null, { shouldDirty: true, shouldValidate: true });
    setValue('sectionId', null);
    if (hasColor) setValue('background', null, { shouldDirty: true });
    onChoose?.(picked);
  });
  const choose = () => {
    Keyboard.dismiss();
    claimResult();
    navigate('TopicPicker', { value: folderId });
  };
  return (
    <>
      <Box variant="basicRow" minHeight={FORM_FIELD_ITEM_MIN_HEIGHT} paddingHorizontal="xs" columnGap="s">
        <Button
          flex={1}
          minHeight={FORM_FIELD_ITEM_MIN_HEIGHT}
          alignItems="stretch"
          disableFeedback
          onPress={choose}
        >
          <Box variant="basicRow" columnGap="s">
            {emoji ? <Emoji variant="default">{emoji}</Emoji> : null}
            <Text flex={1} numberOfLines={1} ellipsizeMode="tail" color={folderId ? undefined : 'grey'}>
              {folderId ? name : 'Select a Folder'}
            </Text>
          </Box>
        </Button>
        {hasColor ? (
          <SelectedColorButton
            {...colors}
            active={isColorOpen}
            onPress={() => setIsColorOpen(!isColorOpen)}
          />
        ) : (
          <SelectedColor {...colors} />
        )}
      </Box>
      <FormFieldSubGroup expanded={isColorOpen}>
        {() => (
          <Box rowGap="s">
            <Text variant="metadata-m">Customize this event color</Text>
            <ColorPickerField
              name="background"
              emojiOverride={emoji}
              defaultColor={folderColor}
              onSelectColor={closeColor}
              onReset={() => {
                setValue('background', null, { shouldDirty: true });
                closeColor();
              }}
            />
          </Box>
        )}
      </FormFieldSubGroup>
    </>
  );
}

/** An item whose folder was changed goes into that folder's default list, as soon as that is known. */
function useFolderList(listType: ListTypeEnum, folderId: string | undefined, isPicked: boolean): void {
  const form = useFormContext<FolderValues>();
  const { defaultListId } = useTypeOfListsByDiscussionId(listType, folderId);
  const follow = useEffectEvent(() => {
    if (!form.getValues('listId'))
      form.setValue('listId', defaultListId ?? null, { shouldDirty: true, shouldValidate: true });
  });
  useEffect(() => {
    if (isPicked && defaultListId) follow();
  }, [isPicked, defaultListId]);
}
