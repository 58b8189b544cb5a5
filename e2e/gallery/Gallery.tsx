import type { ComponentType } from 'react';
import { ScrollView, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useCachedResources } from '@/shell/start/useCachedResources';

interface Context {
  (name: string): { default: ComponentType };
  keys(): string[];
}

const pages = (
  require as unknown as { context: (path: string, deep: boolean, files: RegExp) => Context }
).context('./pages', false, /\.tsx$/);

/** Shows the page that the address names, as in "/?page=Buttons"; without one, the list of all. */
export function Gallery() {
  const loading = useCachedResources();
  const name = new URLSearchParams(window.location.search).get('page');
  const file = `./${name}.tsx`;
  if (loading) return null;
  if (name && pages.keys().includes(file)) {
    const Page = pages(file).default;
    return (
      <GestureHandlerRootView style={{ flex: 1 }}>
        <SafeAreaProvider>
          <Page />
        </SafeAreaProvider>
      </GestureHandlerRootView>
    );
  }
  return (
    <ScrollView>
      {pages.keys().map((key) => (
        <Text key={key}>{key}</Text>
      ))}
    </ScrollView>
  );
}
