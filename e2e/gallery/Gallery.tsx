import type { ComponentType } from 'react';
import { ScrollView, Text } from 'react-native';

interface Context {
  (name: string): { default: ComponentType };
  keys(): string[];
}

const pages = (require as unknown as { context: (path: string, deep: boolean, files: RegExp) => Context }).context(
  './pages',
  false,
  /\.tsx$/,
);

/** Shows the page that the address names, as in "/?page=Buttons"; without one, the list of all. */
export function Gallery() {
  const name = new URLSearchParams(window.location.search).get('page');
  const file = `./${name}.tsx`;
  if (name && pages.keys().includes(file)) {
    const Page = pages(file).default;
    return <Page />;
  }
  return (
    <ScrollView>
      {pages.keys().map((key) => (
        <Text key={key}>{key}</Text>
      ))}
    </ScrollView>
  );
}
