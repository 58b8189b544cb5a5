import { Fragment, useEffect, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { Animated, Easing, Pressable, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Dialog, DialogButton } from '@/core/state/dialogs';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { Box } from '../primitives/Box';
import { Divider } from '../primitives/Divider';
import { Text } from '../primitives/Text';
import { spacing } from '../theme/tokens';
import { DialogAnswer } from './DialogAnswer';

const WIDTH = 420;
const RISE = 200;
const RISING_MS = 200;

interface ActionSheetProps {
  dialog: Dialog;
  onAnswer: (button?: DialogButton) => void;
}

/** Rises from the bottom edge of a phone; on wide windows it stands in the middle. */
export function ActionSheet({ dialog, onAnswer }: ActionSheetProps) {
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const wide = width > WIDTH * 1.5;
  const choices = dialog.buttons.filter(({ style }) => style !== 'cancel');
  const cancel = dialog.buttons.find(({ style }) => style === 'cancel');

  const [offset] = useState(() => new Animated.Value(RISE));
  useEffect(() => {
    const motion = { toValue: 0, duration: RISING_MS, easing: Easing.out(Easing.quad) };
    Animated.timing(offset, { ...motion, useNativeDriver: false }).start();
  }, [offset]);

  return (
    <Box flex={1} alignItems="center" justifyContent={wide ? 'center' : 'flex-end'}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={() => onAnswer()}
      />
      <Animated.View
        style={[
          {
            width: '100%',
            maxWidth: WIDTH,
            maxHeight: '100%',
            gap: spacing.xs,
            paddingHorizontal: spacing.xs,
            paddingTop: insets.top + spacing.m,
            paddingBottom: insets.bottom + spacing.xs,
          },
          !wide && { transform: [{ translateY: offset }] },
        ]}
      >
        <Box backgroundColor="white" borderRadius="widget" overflow="hidden" flexShrink={1}>
          {dialog.title || dialog.message ? (
            <>
              <Box padding="m" gap="xxs">
                {dialog.title ? (
                  <Text variant="subtext" fontWeight="bold" textAlign="center" accessibilityRole="header">
                    {dialog.title}
                  </Text>
                ) : null}
                {dialog.message ? (
                  <Text variant="microtext" textAlign="center">
                    {dialog.message}
                  </Text>
                ) : null}
              </Box>
              <Divider />
            </>
          ) : null}
          <ScrollView style={{ flexGrow: 0 }}>
            {choices.map((button, index) => (
              <Fragment key={button.text}>
                {index > 0 ? <Divider /> : null}
                <DialogAnswer button={button} onPress={() => onAnswer(button)} />
              </Fragment>
            ))}
          </ScrollView>
        </Box>
        {cancel ? (
          <Box backgroundColor="white" borderRadius="widget" overflow="hidden">
            <DialogAnswer button={{ bold: true, ...cancel }} first onPress={() => onAnswer(cancel)} />
          </Box>
        ) : null}
      </Animated.View>
    </Box>
  );
}
