import { useEffect, useEffectEvent } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { sendError } from '@/core/reporting/crashReporter';
import { emitEvent } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { useGoBack } from '@/design/headers/useGoBack';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { useHandleEscapeKey } from '@/design/modals/useHandleEscapeKey';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { useLocation } from '@/features/weather/places/useLocation';
import { isFieldLeft, keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { PickerHeader } from './PickerHeader';
import { usePlacesApi } from './usePlacesApi';

const header = <PickerHeader title="Add a location" backLabel="Back" />;
const TYPING_PAUSE_MS = 500;

/** Finds a place by what is typed. */
export function GooglePlacesPicker() {
  useScreenHeader(header);
  const form = useForm({ defaultValues: { location: '' } });
  const text = useWatch({ control: form.control, name: 'location' });
  const { location, getDeviceLocation } = useLocation();
  const { places, requestPlacesApi, clearPlaces } = usePlacesApi();
  const goBack = useGoBack();

  const search = useEffectEvent(() => void requestPlacesApi(text, location));
  const clear = useEffectEvent(clearPlaces);
  useEffect(() => {
    if (!text) {
      clear();
      return undefined;
    }
    const timer = setTimeout(() => search(), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  useHandleEscapeKey(clearPlaces, places.length > 0);

  const pick = (place: string) => {
    emitEvent('selectLocation', place);
    goBack();
  };
  return (
    <Form form={form}>
      <ScrollView keyboardShouldPersistTaps="handled" {...keepFieldFocus}>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="m">
          <Box variant="basicRow" columnGap="s">
            <Icon name="Search" size={16} />
            <Box flex={1}>
              <TextField
                name="location"
                textVariant="default"
                placeholder="Search for a location"
                withoutFormatting
                multiline
                autoFocus
                onFocus={() => void getDeviceLocation(true).catch(sendError)}
                onBlur={(event) => isFieldLeft(event) && clearPlaces()}
              />
            </Box>
          </Box>
          {places.map((place) => (
            <Button key={place} alignItems="stretch" paddingVertical="s" onPress={() => pick(place)}>
              <Box variant="basicRow" columnGap="s">
                <Icon name="LocationDot" height={16} />
                <Text variant="display-xs" flex={1}>
                  {place}
                </Text>
              </Box>
            </Button>
          ))}
        </SurfaceAwareContainer>
      </ScrollView>
    </Form>
  );
}
