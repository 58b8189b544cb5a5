import { StyleSheet } from 'react-native';
import { MEAL_PLAN_LIST_HEADER_HEIGHT } from '@/core/config/constants';
import { TextButton } from '@/design/buttons/TextButton';

export const EndOfListHeader = ({ onPress }: { onPress: () => void }) => (
  <TextButton
    label="See earlier dates"
    height={MEAL_PLAN_LIST_HEADER_HEIGHT}
    backgroundColor="whiteDarker"
    borderBottomWidth={StyleSheet.hairlineWidth}
    borderBottomColor="greyLight"
    onPress={onPress}
  />
);
