import type { ReactNode } from 'react';
import { useEnterToSave } from '@/design/forms/Form';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { TextField } from '@/design/forms/TextField';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { FoldersForm } from '../../permissions/FoldersForm';
import { ManageUserFolderPermissions } from '../../permissions/ManageUserFolderPermissions';
import { AvatarUploadField } from '../../profile/AvatarUploadField';
import { SharedFoldersHeader } from '../SharedFoldersHeader';

const FOLDERS = 'Choose folders to add this person';

interface FamilyMemberProfileFormProps {
  /** Of the member; a new one has none. */
  id?: string;
  /** Below the folders. */
  children?: ReactNode;
}

/** Photo, names and folders of somebody without an account. */
export const FamilyMemberProfileForm = ({ id, children }: FamilyMemberProfileFormProps) => (
  <KeyboardScrollView>
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
      <AvatarUploadField name="avatarUrl" user={id ? { id } : undefined} />
      <Box rowGap="s" paddingVertical="xl">
        <NameField name="firstName" placeholder="First name" />
        <NameField name="lastName" placeholder="Last name" />
      </Box>
    </SurfaceAwareContainer>
    {id ? (
      <ManageUserFolderPermissions
        id={id}
        scrollEnabled={false}
        ListHeaderComponent={<SharedFoldersHeader subtext={FOLDERS} />}
      />
    ) : (
      <FoldersForm subtextOverride={FOLDERS} scrollEnabled={false} />
    )}
    {children}
  </KeyboardScrollView>
);

const NameField = ({ name, placeholder }: { name: string; placeholder: string }) => (
  <TextField
    name={name}
    variant="framed"
    textVariant="default"
    withoutFormatting
    paddingVertical="s"
    paddingHorizontal="s"
    accessibilityLabel={placeholder}
    placeholder={placeholder}
    autoCapitalize="words"
    returnKeyType="done"
    {...useEnterToSave()}
  />
);
