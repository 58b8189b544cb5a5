import { yupResolver } from '@hookform/resolvers/yup';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Form } from '@/design/forms/Form';
import { useFollowingForm } from '@/design/forms/useFollowingForm';
import { HeaderFormButtons } from '@/design/headers/HeaderFormButtons';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { DiscussionUserInfoFragment } from '@/graphql/operations.generated';
import { fullName } from '../displayInfo';
import { useShownMember } from '../useShownMember';
import { FamilyMemberProfileForm } from './FamilyMemberProfileForm';
import { editSchema, type ProfileUserValues, toFormValues } from './profileValues';
import { useProfileUser } from './useProfileUser';

export function EditFamilyMemberProfile() {
  const { id } = useRoute<RouteProp<Routes, 'EditFamilyMemberProfile'>>().params;
  const member = useShownMember(id);
  return member ? <MemberForm member={member} /> : <ActivityIndicator />;
}

function MemberForm({ member }: { member: DiscussionUserInfoFragment }) {
  const close = useCloseScreen();
  const { editProfileUser, deleteProfileUser } = useProfileUser();
  const sayNotSaved = useNotSavedNotice();
  const [confirmAction] = useConfirmAction();
  const { bottom } = usePlatformInsets();
  const form = useFollowingForm({
    mode: 'onBlur',
    resolver: yupResolver(editSchema),
    values: toFormValues(member),
  });

  const save = (values: ProfileUserValues) => {
    const press = form.press(values);
    return press.save(() => editProfileUser(member.id, press), { tell: sayNotSaved, close });
  };
  const confirmDelete = () =>
    confirmAction({ title: 'Are you sure?', options: ['Delete profile'], destructiveButtonIndex: 0 }, [
      () =>
        void deleteProfileUser(member.id).then(close, (error) => {
          sendError(error);
          sayNotSaved(error);
        }),
    ]);
  return (
    <Form form={form} onSubmit={save}>
      <HeaderFormButtons variant="centeredTitle" title={fullName(member)} leftButtonLabel="Back" />
      <FamilyMemberProfileForm id={member.id}>
        <SurfaceAwareContainer
          useTabletMaxWidth
          alignSelf="center"
          paddingTop="m"
          style={{ paddingBottom: bottom }}
        >
          <ActionButton
            variant="destructiveAction"
            label="Delete profile"
            labelColor="ctaDestructiveText"
            onPress={confirmDelete}
          />
        </SurfaceAwareContainer>
      </FamilyMemberProfileForm>
    </Form>
  );
}
