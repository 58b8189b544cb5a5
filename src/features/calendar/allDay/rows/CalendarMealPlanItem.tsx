import { TextButton } from '@/design/buttons/TextButton';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import { CalendarItemSelectedBorder } from '../../details/pieces/CalendarItemSelectedBorder';
import { setCalendarDetails } from '../../details/useCalendarDetails';
import { useAddLater } from '../../items/useAddLater';
import { IconContainer } from '../IconContainer';
import type { MealPlanRow } from '../stripRows';
import { RowName } from './RowName';

/** The meals of a day in one row, or an invitation to plan one. */
export function CalendarMealPlanItem({ mealPlan, viewDate }: { mealPlan: MealPlanRow; viewDate: Date }) {
  const { addLater, adding } = useAddLater();
  const { items } = mealPlan;
  const onPress = () => {
    if (items.length > 0) setCalendarDetails({ display: 'meal-plan', items, startDate: viewDate });
    else addLater('mealplan', { date: viewDate.toISOString() });
  };
  return (
    <>
      <TouchableRow
        variant="touchableCalendarHeaderRow"
        flex={1}
        backgroundColor="whiteDarker"
        isContainer={items.length === 0}
        onPress={onPress}
      >
        <IconContainer>
          <Emoji variant="microtext">🍽️</Emoji>
        </IconContainer>
        <RowName marginLeft="xxs" name="Meal plan" />
        {items.length > 0 ? (
          <Text variant="subtext" color="grey">{`${items.length} items`}</Text>
        ) : (
          <TextButton label="Add meal" labelVariant="microtext" onPress={onPress} />
        )}
        {adding}
      </TouchableRow>
      <CalendarItemSelectedBorder item={items[0]} />
    </>
  );
}
