// Browsers need none.
export { View as GestureRoot } from 'react-native';
