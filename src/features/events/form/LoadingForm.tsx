import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { PickerHeader } from '../pickers/PickerHeader';

interface LoadingFormProps {
  title: string;
}

/** Until what is to be edited is there. */
export function LoadingForm({ title }: LoadingFormProps) {
  useScreenHeader(<PickerHeader title={title} backLabel="Cancel" />);
  return <ActivityIndicator size="large" backgroundColor="white" />;
}
