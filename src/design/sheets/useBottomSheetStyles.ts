import type { ViewStyle } from 'react-native';

const flatCorners: ViewStyle = { borderTopLeftRadius: 0, borderTopRightRadius: 0 };
const shadow: ViewStyle = {
  backgroundColor: '#FFF',
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 6 },
  shadowOpacity: 0.3,
  shadowRadius: 9,
  elevation: 5,
};
const flat = [flatCorners];
const raised = [flatCorners, shadow];

export const useBottomSheetStyles = ({ showShadow }: { showShadow: boolean }) => (showShadow ? raised : flat);
