import { array, object, string } from 'yup';
import type { DiscussionUserInfoFragment } from '@/graphql/operations.generated';

const names = {
  firstName: string().trim().required('First name is required'),
  lastName: string().trim().required('Last name is required'),
  avatarUrl: string().defined(),
};

/** Somebody who is in no folder could be planned for nowhere. */
export const validationSchema = object({
  ...names,
  discussionIds: array(string().required()).required().min(1),
});
/** The folders of a known member change by themselves. */
export const editSchema = object(names);

export interface ProfileUserValues {
  firstName: string;
  lastName: string;
  avatarUrl: string;
}
export interface NewProfileValues extends ProfileUserValues {
  discussionIds: string[];
}

export const initialValues: NewProfileValues = {
  firstName: '',
  lastName: '',
  avatarUrl: '',
  discussionIds: [],
};

export const toFormValues = (member: DiscussionUserInfoFragment): ProfileUserValues => ({
  firstName: member.firstName ?? '',
  lastName: member.lastName ?? '',
  avatarUrl: member.avatarUrl ?? '',
});
