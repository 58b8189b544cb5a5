import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { PickRow } from '@/design/pickers/PickRow';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { type Measurement, measurements } from '../data/measurements';

/** Picks a unit, for an item of a shopping list or an ingredient. */
export function SelectMeasurement() {
  const route = useRoute<RouteProp<Routes, 'SelectMeasurement'>>();
  const current = route.params?.measurement?.toLowerCase();
  const goBack = useGoBack();
  const { bottom } = usePlatformInsets();
  useScreenHeader(<MeasurementsHeader />);

  const pick = ({ name, shortName }: Measurement) => {
    // What nobody hears would wait for the next form that opens.
    if (route.name === 'SelectMeasurement') emitEvent('selectMeasurement', name);
    else emitEvent('selectMeasurementShortName', shortName);
    goBack();
  };
  return (
    <ScrollView role="radiogroup" contentContainerStyle={[column, { paddingBottom: bottom }]}>
      {measurements.map((unit) => {
        const isSelected = [unit.name, unit.shortName].some((text) => text.toLowerCase() === current);
        return (
          <PickRow key={unit.name} isSelected={isSelected} disableFeedback onPress={() => pick(unit)}>
            <Text>
              {unit.name} ({unit.shortName})
            </Text>
          </PickRow>
        );
      })}
    </ScrollView>
  );
}

const MeasurementsHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    backgroundColor="white"
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Measurements" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);
