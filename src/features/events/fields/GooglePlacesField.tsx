import { useNavigation } from '@react-navigation/native';
import { useController } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { usePickerResult } from '@/design/pickers/usePickerResult';
import { FormRow } from './FormRow';

export function GooglePlacesField({ name }: { name: string }) {
  const { navigate } = useNavigation();
  const { field } = useController({ name });
  const claimResult = usePickerResult('selectLocation', (location) => {
    field.onChange(location);
    field.onBlur();
  });
  const choose = () => {
    Keyboard.dismiss();
    claimResult();
    navigate('GooglePlacesPicker');
  };
  return (
    <FormRow
      icon="LocationDot"
      text={field.value || 'Add a location'}
      color={field.value ? 'softBlack' : 'grey'}
      onPress={choose}
    />
  );
}
