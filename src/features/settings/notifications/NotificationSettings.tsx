import { useForm } from 'react-hook-form';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { Form } from '@/design/forms/Form';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import type { PushNotificationSettingsInfoFragment } from '@/graphql/operations.generated';
import { NotificationSettingsForm } from './NotificationSettingsForm';
import { flagsOf } from './notificationSettingsConfig';

/** Which news people are told of. */
export function NotificationSettings() {
  const { currentUser } = useCurrentUser();
  const record = currentUser?.pushNotificationSetting;
  return record ? <Settings record={record} /> : <ActivityIndicator size="large" />;
}

function Settings({ record }: { record: PushNotificationSettingsInfoFragment }) {
  const form = useForm({ defaultValues: flagsOf(record) });
  return (
    <Form form={form}>
      <NotificationSettingsForm form={form} record={record} />
    </Form>
  );
}
