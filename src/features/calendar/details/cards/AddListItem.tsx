import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/primitives/Text';

export const AddListItem = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Button
    alignItems="flex-start"
    padding="s"
    backgroundColor="whiteDarker"
    borderRadius="calendarScheduleItem"
    onPress={onPress}
  >
    <Text fontWeight="bold">{label}</Text>
  </Button>
);
