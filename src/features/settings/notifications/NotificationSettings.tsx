import { useForm } from 'react-hook-form';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { Form } from '@/design/forms/Form';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import type { PushNotificationSettingsInfoFragment } from '@/graphql/operations.generated';
import { NotificationSettingsForm } from './NotificationSettingsForm';
import type { NotificationValues } from './notificationSettingsConfig';

/** Which news people are told of. */
export function NotificationSettings() {
  const { currentUser } = useCurrentUser();
  const record = currentUser?.pushNotificationSetting;
  return record ? <Settings record={record} /> : <ActivityIndicator size="large" />;
}

type StoredRecord = PushNotificationSettingsInfoFragment & { __typename?: string };

function Settings({ record }: { record: StoredRecord }) {
  const { id: _id, __typename: _typename, ...flags } = record;
  const form = useForm<NotificationValues>({ defaultValues: flags });
  return (
    <Form form={form}>
      <NotificationSettingsForm form={form} />
    </Form>
  );
}
