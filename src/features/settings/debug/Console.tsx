import { buildConsole } from '@/core/reporting/buildConsole';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';

export const Console = () => (
  <SafeAreaView flex={1}>
    <ScrollView showsVerticalScrollIndicator={false}>
      {buildConsole.read().map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines are only ever added at the end
        <Text key={index} variant="monospace">
          {line}
        </Text>
      ))}
    </ScrollView>
  </SafeAreaView>
);
