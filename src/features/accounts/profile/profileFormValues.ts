import { boolean, object, string } from 'yup';
import { isValidEmail } from '@/core/texts/validation';
import type { AuthenticatedUserInfoFragment, UserInput } from '@/graphql/operations.generated';

type ProfileUser = Pick<
  AuthenticatedUserInfoFragment,
  'avatarUrl' | 'firstName' | 'lastName' | 'email' | 'emailConfirmed'
>;

export const emailRule = string()
  .trim()
  .required('Email - Email is required')
  .test('email', 'Email - Must be a valid email address', (text) => isValidEmail(text ?? ''));

const PASSWORD = /^\w[\w~@#$%^&*+=`|{}:;!.?"()[\]-]{9,}$/;

export const validationSchema = object({
  avatarUrl: string().defined(),
  firstName: string().trim().required('First name - First name is required'),
  lastName: string().trim().required('Last name - Last name is required'),
  email: emailRule,
  emailConfirmed: boolean().required(),
  password: string()
    .defined()
    .matches(PASSWORD, { message: 'Password must be at least 10 characters', excludeEmptyString: true }),
  passwordConfirmation: string()
    .defined()
    .test('same', 'Passwords must match', (text, { parent }) => text === parent.password),
});

export const toFormValues = (user: ProfileUser) => ({
  avatarUrl: user.avatarUrl ?? '',
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  email: user.email ?? '',
  emailConfirmed: Boolean(user.emailConfirmed),
  password: '',
  passwordConfirmation: '',
});

export type ProfileValues = ReturnType<typeof toFormValues>;

/** Empty passwords leave the password as it is. */
export const fromFormValues = ({ emailConfirmed: _, ...values }: ProfileValues): UserInput => values;
