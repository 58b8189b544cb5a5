import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { BackHeader } from '@/design/headers/BackHeader';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { Calendar } from '../monthPicker/Calendar';

const header = <BackHeader title="Choose day" />;

/** Which day a column shows. */
export function ChooseDay() {
  useScreenHeader(header);
  const { fieldId, selectedDay } = useRoute<RouteProp<Routes, 'ChooseDay'>>().params;
  const close = useCloseScreen();
  return (
    <ScrollView>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
        <Calendar
          selectedDate={new Date(selectedDay)}
          showResetCalendarButton
          setSelectedDate={(day) => {
            emitEvent('chooseDay', { fieldId, day });
            close();
          }}
        />
      </SurfaceAwareContainer>
    </ScrollView>
  );
}
