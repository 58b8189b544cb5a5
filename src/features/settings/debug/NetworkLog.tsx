import { useReactiveVar } from '@apollo/client/react';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { FlatList } from '@/design/scrolling/FlatList';
import { requestLog } from './requestLog';

/** What the app has asked for since the debug menu was first opened. */
export const NetworkLog = () => (
  <FlatList
    data={useReactiveVar(requestLog)}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item: { method, path, status, milliseconds } }) => (
      <SurfaceAwareContainer paddingVertical="xs">
        <Text variant="monospace">
          {method} {path}
        </Text>
        <Text variant="metadata-m" color={status >= 200 && status < 400 ? 'greyDarkest' : 'red'}>
          {status || 'No answer'}, {milliseconds} ms
        </Text>
      </SurfaceAwareContainer>
    )}
  />
);
