import { Box } from '@/shared/components/primitives/Box';
import { SignInWithEmailButton } from './SignInWithEmailButton';

/** All that a signed-out user sees. */
export const PublicNavigator = () => (
  <Box flex={1} justifyContent="center" alignItems="center">
    <SignInWithEmailButton variant="login" />
  </Box>
);
