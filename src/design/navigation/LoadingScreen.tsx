import { useNavigation } from '@react-navigation/native';
import { BackHeader } from '../headers/BackHeader';
import { ActivityIndicatorScreen } from '../primitives/ActivityIndicatorScreen';
import { Box } from '../primitives/Box';

/** Until the file of a screen is there. Without a connection that may take long: there is a way back. */
export const LoadingScreen = () => (
  <Box flex={1} backgroundColor="white">
    {useNavigation().canGoBack() && <BackHeader />}
    <ActivityIndicatorScreen backgroundColor="white" />
  </Box>
);
