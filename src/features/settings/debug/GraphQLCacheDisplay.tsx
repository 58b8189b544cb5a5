import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { sendError } from '@/core/reporting/crashReporter';
import { SettingButton } from '@/design/buttons/SettingButton';
import { Divider } from '@/design/primitives/Divider';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { JsonBlock } from './JsonBlock';

/** Everything that the app remembers of the server's answers. */
export function GraphQLCacheDisplay() {
  const client = useApolloClient();
  const [records, setRecords] = useState(() => client.extract());
  const clear = () => client.clearStore().then(() => setRecords(client.extract()), sendError);
  return (
    <ScrollView>
      <SettingButton label="Clear Cache" onPress={clear} />
      <Divider color="grey" thickness={1} />
      <JsonBlock label="Cache:" value={records} />
    </ScrollView>
  );
}
