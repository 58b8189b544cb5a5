import type { ReactNode } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import { TextButton } from '@/design/buttons/TextButton';
import { CheckBox } from '@/design/forms/CheckBox';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Text } from '@/design/primitives/Text';
import { useDiscussionList } from '@/features/folders/data/useDiscussionList';
import { FolderSelectItem } from '@/features/folders/FolderSelectItem';
import { FolderList } from './FolderList';

interface FoldersFormProps {
  /** Room for what floats above the end of the list. */
  bottomAffordance?: number;
  subtextOverride?: string;
  scrollEnabled?: boolean;
}

/** Any number of the user's folders, as the value `discussionIds` of the surrounding form. */
export function FoldersForm({ bottomAffordance = 0, subtextOverride, scrollEnabled }: FoldersFormProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name: 'discussionIds' });
  const folders = useDiscussionList();
  const { bottom } = usePlatformInsets();
  const chosen: readonly string[] = field.value;
  const allIds = (folders.discussions ?? []).map(({ id }) => id);
  const isAllSelected = chosen.length === allIds.length;

  const choose = (ids: readonly string[]) =>
    setValue('discussionIds', ids, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
  const toggle = (id: string) =>
    choose(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);
  return (
    <FolderList
      folders={folders}
      rows={folders.discussions ?? []}
      scrollEnabled={scrollEnabled}
      paddingBottom={bottom + bottomAffordance}
      ListHeaderComponent={
        <FoldersFormHeader
          subtext={subtextOverride ?? 'Choose folders they can see and edit'}
          button={
            allIds.length > 0 && (
              <TextButton
                label={isAllSelected ? 'Clear selected folders' : 'Select all folders'}
                marginTop="l"
                marginBottom="xs"
                onPress={() => choose(isAllSelected ? [] : allIds)}
              />
            )
          }
        />
      }
      renderRow={(folder) => (
        <FolderSelectItem
          discussion={folder}
          selected={chosen.includes(folder.id)}
          onPress={() => toggle(folder.id)}
          RightAlignedComponent={
            <CheckBox
              selected={chosen.includes(folder.id)}
              color="greyDark"
              selectedColor="ctaPrimaryButton"
            />
          }
        />
      )}
    />
  );
}

interface FoldersFormHeaderProps {
  subtext: string;
  button: ReactNode;
}

const FoldersFormHeader = ({ subtext, button }: FoldersFormHeaderProps) => (
  <SurfaceAwareContainer alignItems="flex-start">
    <Text role="heading" fontWeight="bold">
      Folders
    </Text>
    <Text>{subtext}</Text>
    {button}
  </SurfaceAwareContainer>
);
