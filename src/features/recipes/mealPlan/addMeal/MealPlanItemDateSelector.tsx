import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { format } from 'date-fns';
import { useEffect, useEffectEvent, useState } from 'react';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { localDay, momentNamedBy } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { addListener } from '@/core/state/eventBus';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { CalendarDateRangePicker } from '@/design/pickers/CalendarDateRangePicker';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { useCloseRecipeFlow } from '../../useCloseRecipeFlow';
import { useSaveOnce } from '../../useSaveOnce';
import { flowDate, mealDay } from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';

/** Moves a meal to the day that is tapped. */
export function MealPlanItemDateSelector() {
  const navigation = useNavigation();
  const {
    listId,
    item,
    date = flowDate(item),
  } = useRoute<RouteProp<Routes, 'MealPlanItemDateSelector'>>().params;
  const [selected, setSelected] = useState(() => momentNamedBy(date));
  const { handleModifyMealPlanItem } = useModifyMealPlanItem();
  const { notify } = useNotificationContext();
  const { save } = useSaveOnce();
  const goBack = useGoBack();
  const closeFlow = useCloseRecipeFlow();

  const move = async (day: Date) => {
    if (!item) return;
    await handleModifyMealPlanItem({
      listId,
      listItemId: item.id,
      listItemKey: item.key,
      prevSelectedDate: date,
      formValues: { ...item, date: day.toISOString(), recipeId: item.recipe?.id },
    });
    const context = reactiveRecipeFlowContext();
    reactiveRecipeFlowContext({ ...context, mealPlanItem: { ...item, startDate: localDay(day) } });
    notify({
      icon: 'CheckCircle',
      iconColor: 'white',
      textColor: 'white',
      title: item.name ?? '',
      description: `...moved to ${format(day, dateDisplayFormat.abbreviatedMonthDay)}`,
    });
    if (context.variant === 'addToMealPlan') closeFlow();
    else goBack();
  };
  const handleDayPress = useEffectEvent((day: Date | undefined) => {
    // Pickers of other screens tell their days by the same event.
    if (!day || !navigation.isFocused() || localDay(day) === mealDay(date)) return;
    save(async () => {
      setSelected(day);
      await move(day).catch((error: unknown) => {
        setSelected(momentNamedBy(date));
        throw error;
      });
    });
  });
  useEffect(() => addListener('handleDateRangePickerStartDatePress', (day) => handleDayPress(day)), []);
  useScreenHeader(
    <ScreenHeader
      inColumn
      variant="modalCenteredTitle"
      backgroundColor="white"
      RightAlignedComponent={<TextButton label="Close" useGoBack />}
    />,
  );
  return (
    <>
      <Text margin="m" textAlign="center">
        Select a date for this meal.
      </Text>
      <CalendarDateRangePicker variant="date" selectedStartDate={selected} />
    </>
  );
}
