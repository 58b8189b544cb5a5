import { Fragment, useState } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { ScrollView, StyleSheet, View } from 'react-native';
import { FontScale } from '@/core/config/constants';
import type { Dialog, DialogButton } from '@/core/state/dialogs';
import { selectOnFocus } from '@/platform/focus/selectOnFocus';
import { KeyboardAvoidingView } from '@/platform/keyboard/KeyboardScroll';
import { TextInput } from '@/platform/texts/TextInput';
import { Box } from '../primitives/Box';
import { Divider } from '../primitives/Divider';
import { Text } from '../primitives/Text';
import { palette } from '../theme/palette';
import { borderRadii, spacing } from '../theme/tokens';
import { getFontFamilyFromWeight } from '../theme/variants';
import { DialogAnswer } from './DialogAnswer';

const WIDTH = 310;
/** Longer labels stand below each other. */
const SHORT_LABEL = 14;
const OK: DialogButton = { text: 'OK' };

interface DialogCardProps {
  dialog: Dialog;
  onAnswer: (button: DialogButton, value: string) => void;
}

/** An alert or a prompt for one text. */
export function DialogCard({ dialog, onAnswer }: DialogCardProps) {
  const { title, message, kind, defaultValue = '', placeholder, onChangeText } = dialog;
  const [value, setValue] = useState(defaultValue);
  const buttons = dialog.buttons.length > 0 ? dialog.buttons : [OK];
  const sideBySide = buttons.length === 2 && buttons.every(({ text }) => text.length <= SHORT_LABEL);
  // Enter must not delete anything by accident.
  const first =
    buttons.findLast(({ style = 'default' }) => style === 'default') ??
    buttons.find(({ style }) => style === 'cancel');
  const accept = buttons.findLast(({ style }) => style !== 'cancel');

  return (
    <KeyboardAvoidingView style={styles.fill}>
      <View style={styles.area}>
        <Box
          width="100%"
          maxWidth={WIDTH}
          maxHeight="100%"
          backgroundColor="white"
          borderRadius="widget"
          overflow="hidden"
        >
          <ScrollView style={{ flexGrow: 0 }} keyboardShouldPersistTaps="handled">
            <Box padding="l" gap="xs">
              {title ? (
                <Text variant="display-s" fontWeight="bold" textAlign="center" accessibilityRole="header">
                  {title}
                </Text>
              ) : null}
              {message ? (
                <Text variant="subtext" textAlign="center">
                  {message}
                </Text>
              ) : null}
              {kind === 'prompt' ? (
                <TextInput
                  autoFocus
                  accessibilityLabel={placeholder ?? title}
                  clearButtonMode="while-editing"
                  maxFontSizeMultiplier={FontScale.Point5}
                  onChangeText={(next) => {
                    setValue(next);
                    onChangeText?.(next);
                  }}
                  onSubmitEditing={() => accept && onAnswer(accept, value)}
                  placeholder={placeholder}
                  placeholderTextColor={palette.placeholderTextColor}
                  returnKeyType="done"
                  {...selectOnFocus()}
                  style={{
                    marginTop: spacing.xs,
                    padding: spacing.s,
                    borderWidth: 1,
                    borderColor: palette.neutralGrey,
                    borderRadius: borderRadii.textInput,
                    color: palette.black,
                    fontSize: 17,
                    fontFamily: getFontFamilyFromWeight('normal'),
                  }}
                  value={value}
                />
              ) : null}
            </Box>
          </ScrollView>
          <Divider />
          <Box flexDirection={sideBySide ? 'row' : 'column'}>
            {buttons.map((button, index) => (
              <Fragment key={button.text}>
                {index > 0 ? <Divider variant={sideBySide ? 'vertical' : 'horizontal'} /> : null}
                <DialogAnswer
                  button={button}
                  first={button === first}
                  onPress={() => onAnswer(button, value)}
                />
              </Fragment>
            ))}
          </Box>
        </Box>
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, pointerEvents: 'box-none' },
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    pointerEvents: 'box-none',
  },
});
