import { Analytics } from '@/core/reporting/analytics';
import { showAlert } from '@/core/state/dialogs';
import {
  type AuthenticatedUserInfoFragment,
  useCurrentUserQuery,
  useEditUserMutation,
} from '@/graphql/operations.generated';

type OnboardedState = Pick<
  AuthenticatedUserInfoFragment,
  'avatarUrl' | 'firstName' | 'lastName' | 'onboarded'
>;

export const toOnboardedStateChange = ({ avatarUrl, firstName, lastName, onboarded }: OnboardedState) => ({
  avatarUrl: avatarUrl ?? '',
  firstName,
  lastName,
  onboarded,
});

/** Once the server has marked the user as onboarded, the app takes the place of the first steps by itself. */
export function useCompleteOnboarding() {
  const { data } = useCurrentUserQuery();
  const [editUser] = useEditUserMutation();
  const currentUser = data?.currentUser;

  const handleCompleteOnboarding = () => {
    if (!currentUser) return;
    Analytics.track('onboarding_completed');
    const user = { ...toOnboardedStateChange(currentUser), onboarded: true };
    editUser({ variables: { input: { user } } }).catch(() =>
      showAlert("Tarvo can't be reached", 'Please try again when you are connected.'),
    );
  };
  return { handleCompleteOnboarding };
}
