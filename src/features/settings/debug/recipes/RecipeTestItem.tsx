import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { setStringAsync } from 'expo-clipboard';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import type { SampleUrl } from './sampleUrls';
import { type ProbeResult, testRecipeImport } from './testRecipeImport';

const colorOf = (result: ProbeResult | undefined) =>
  result ? (result.valid ? 'greenLighter' : 'redLighter') : 'white';

/** A page to be probed by the first press and looked into by the next. */
export function RecipeTestItem({ url, hostname, path }: SampleUrl) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { notify } = useNotificationContext();
  const gutter = useSurfaceAwareGutters();
  const [isProbing, setIsProbing] = useState(false);
  const [result, setResult] = useState<ProbeResult>();

  const press = async () => {
    if (result) {
      navigation.navigate('RecipeSchemaViewer', { url });
      return;
    }
    if (isProbing) return;
    setIsProbing(true);
    await testRecipeImport(url).then(setResult, sendError);
    setIsProbing(false);
  };
  const copy = async () => {
    await setStringAsync(url);
    impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
    notify({
      icon: 'Link',
      iconColor: 'white',
      textColor: 'white',
      title: 'Link copied to clipboard!',
      description: url,
    });
  };
  return (
    <TouchableRow
      backgroundColor={colorOf(result)}
      columnGap="s"
      paddingHorizontal={gutter}
      paddingVertical="s"
      onPress={press}
      onLongPress={() => void copy().catch(sendError)}
    >
      <Box flex={1}>
        <Text>{hostname}</Text>
        <Text variant="metadata-m">{path}</Text>
      </Box>
      {isProbing && (
        <Box width={14}>
          <ActivityIndicator noFill />
        </Box>
      )}
      {result?.valid && result.withCors && <Icon name="ArrowShuffle" size={14} color="copper" />}
    </TouchableRow>
  );
}
