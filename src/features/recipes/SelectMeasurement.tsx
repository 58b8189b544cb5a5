import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import type { Routes } from '@/app/navigation/routes';
import { emitEvent } from '@/app/state/eventBus';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useGoBack } from '@/shared/components/headers/useGoBack';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { PickRow } from '@/shared/components/pickers/PickRow';
import { Text } from '@/shared/components/primitives/Text';
import { type Measurement, measurements } from './measurements';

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
    <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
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
    backgroundColor="white"
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Measurements" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);
