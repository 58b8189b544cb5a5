import { type RouteProp, useRoute } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import type { Routes } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import { Form } from '@/design/forms/Form';
import { SearchField } from '@/design/forms/SearchField';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { LocationItem } from './LocationItem';
import { useFindPlaces } from './useFindPlaces';
import { useLocation } from './useLocation';
import { useSelectPlace } from './useSelectPlace';

const WeatherLocationPickerHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={2}
    TitleComponent={<TitleText title="Set a location" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);
const header = <WeatherLocationPickerHeader />;

const Label = ({ text }: { text: string }) => (
  <SurfaceAwareContainer marginTop="m" marginBottom="xs">
    <Text variant="subtext" fontWeight="bold">
      {text}
    </Text>
  </SurfaceAwareContainer>
);

/** Asks for the place of a weather tool or, without one, of the calendar. */
export function WeatherLocationPicker() {
  useScreenHeader(header);
  const { widgetId } = useRoute<RouteProp<Routes, 'WeatherLocationPicker'>>().params ?? {};
  const form = useForm({ defaultValues: { input: '' } });
  const { found, search } = useFindPlaces();
  const { getDeviceWeatherLocation, weatherLocation } = useLocation();
  const select = useSelectPlace(widgetId);

  const locate = useEffectEvent(() =>
    getDeviceWeatherLocation(true).catch((error) =>
      console.warn('The device does not know where it is', error),
    ),
  );
  useEffect(() => {
    locate();
  }, []);

  return (
    <Box flex={1} backgroundColor="white">
      <Form form={form}>
        <SurfaceAwareContainer>
          <SearchField
            name="input"
            showIcon
            placeholder="Search for a location"
            aria-label="Search for a location"
            underlineColor="grey"
            onChangeText={search}
          />
        </SurfaceAwareContainer>
      </Form>
      {found.length > 0 ? (
        <PlaceList
          places={found.map(({ place_id, description }) => ({ placeId: place_id, description }))}
          onSelect={select}
        />
      ) : (
        <KnownPlaces devicePlace={weatherLocation} onSelect={select} />
      )}
    </Box>
  );
}

interface KnownPlacesProps {
  devicePlace: WeatherLocation | undefined;
  onSelect: (placeId: string) => void;
}

function KnownPlaces({ devicePlace, onSelect }: KnownPlacesProps) {
  const { previousLocations, calendarLocation } = useReactiveSettings('weather');
  return (
    <PlaceList
      places={previousLocations.filter(({ placeId }) => placeId !== calendarLocation?.placeId)}
      onSelect={onSelect}
      header={
        <>
          {devicePlace && (
            <>
              <Label text="Current Location" />
              <LocationItem name={devicePlace.description} onPress={() => onSelect(devicePlace.placeId)} />
            </>
          )}
          {previousLocations.length > 0 && <Label text="Previous Locations" />}
        </>
      }
    />
  );
}

interface PlaceListProps {
  places: readonly Pick<WeatherLocation, 'placeId' | 'description'>[];
  onSelect: (placeId: string) => void;
  /** Above the places. */
  header?: ReactElement;
}

function PlaceList({ places, onSelect, header }: PlaceListProps) {
  const { bottom } = usePlatformInsets();
  return (
    <FlatList
      data={places}
      keyExtractor={({ placeId }) => placeId}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: bottom }}
      ListHeaderComponent={header}
      renderItem={({ item }) => (
        <LocationItem name={item.description} onPress={() => onSelect(item.placeId)} />
      )}
    />
  );
}
