import { object, string } from 'yup';
import type { OnboardingAuthenticatedUserInfoFragment, UserInput } from '@/graphql/operations.generated';

export const validationSchema = object({
  avatarUrl: string().defined(),
  firstName: string().trim().required('First name is required'),
  lastName: string().trim().required('Last name is required'),
});

export interface ProfileSetupValues {
  avatarUrl: string;
  firstName: string;
  lastName: string;
}

/** A name that was missing at the sign-up may have been filled with something meaningless. */
export const toFormValues = (user: OnboardingAuthenticatedUserInfoFragment): ProfileSetupValues => ({
  avatarUrl: user.avatarUrl ?? '',
  firstName: (!user.signedUpWithMissingFirstName && user.firstName) || '',
  lastName: (!user.signedUpWithMissingLastName && user.lastName) || '',
});

export const fromFormValues = ({ avatarUrl, firstName, lastName }: ProfileSetupValues): UserInput => ({
  avatarUrl,
  firstName,
  lastName,
});
