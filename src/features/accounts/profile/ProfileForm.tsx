import { FormError } from '@/design/forms/FormError';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { AvatarUploadField } from './AvatarUploadField';
import { ConfirmEmailButton } from './ConfirmEmailButton';
import { DeleteAccountButton } from './DeleteAccountButton';
import { Input, PasswordInput } from './Input';

interface ProfileFormProps {
  user: { id: string };
  /** Why the last save failed. */
  failure: string | undefined;
}

export const ProfileForm = ({ user, failure }: ProfileFormProps) => (
  <KeyboardScrollView>
    <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m" rowGap="l">
      <FormError key={failure} message={failure} />
      <AvatarUploadField name="avatarUrl" user={user} />
      <Input label="First name" name="firstName" placeholder="First name" autoCapitalize="words" />
      <Input label="Last name" name="lastName" placeholder="Last name" autoCapitalize="words" />
      <Input label="Email" name="email" type="email" placeholder="Primary email address" />
      <ConfirmEmailButton />
      <PasswordInput label="Update password" name="password" confirmName="passwordConfirmation" />
      <DeleteAccountButton />
    </SurfaceAwareContainer>
  </KeyboardScrollView>
);
