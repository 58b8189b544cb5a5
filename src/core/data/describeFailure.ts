import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { FORM_ERROR } from '@/core/config/constants';

/** Why a form could not be saved: what the server doesn't accept, or that it can't be reached. */
export const describeFailure = (error: unknown): string =>
  CombinedGraphQLErrors.is(error) ? error.message.replace('Validation failed: ', '') : FORM_ERROR;
