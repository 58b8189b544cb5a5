import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { Analytics } from '@/core/reporting/analytics';
import { wait } from '@/core/timing/wait';
import { onEscape } from '@/platform/keyboard/escape';
import { useIsFormHeld, useSubmitForm } from '../forms/Form';
import { useKeepChanges } from '../forms/useKeepChanges';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { Box } from '../primitives/Box';
import {
  type ColorInput,
  calculateTextColorFromBaseHexColor,
  hexColorFromThemeColor,
} from '../theme/colorMaths';
import type { HeaderVariant } from './AlignedComponent';
import { BackButton } from './BackButton';
import { CloseButton } from './CloseButton';
import { DismissButton } from './DismissButton';
import { ScreenHeader } from './ScreenHeader';
import { TextButton } from './TextButton';
import { TitleText, type TitleTextProps } from './TitleText';
import { useGoBack } from './useGoBack';
import { useScreenHeader } from './useScreenHeader';

export interface HeaderFormButtonsProps {
  variant?: HeaderVariant | undefined;
  title?: string | undefined;
  /** For a title that is too long for one line. */
  titleProps?: Pick<TitleTextProps, 'variant' | 'numberOfLines'> | undefined;
  backgroundColor?: ColorInput | undefined;
  leftButtonType?: 'back' | 'close' | 'dismiss' | undefined;
  /** A text instead of a glyph. */
  leftButtonLabel?: string | undefined;
  backButtonAnalyticsEventName?: string | undefined;
  backButtonOverride?: (() => unknown) | undefined;
  saveButtonLabel?: string | undefined;
  hideSaveButton?: boolean | undefined;
  /** Without it the form's own state decides. */
  saveButtonDisabled?: boolean | undefined;
  saveButtonOverride?: (() => unknown) | undefined;
  /** Runs instead of leaving while something isn't saved. */
  onLeaveDirtyForm?: (() => unknown) | undefined;
}

/** Gives the screen of a form its header; draws nothing in place. */
export function HeaderFormButtons({
  variant,
  title,
  titleProps,
  backgroundColor,
  leftButtonType = 'back',
  leftButtonLabel,
  backButtonAnalyticsEventName,
  backButtonOverride,
  saveButtonLabel = 'Save',
  hideSaveButton = false,
  saveButtonDisabled,
  saveButtonOverride,
  onLeaveDirtyForm,
}: HeaderFormButtonsProps) {
  const isFocused = useIsFocused();
  const goBack = useGoBack();
  const submit = useSubmitForm();
  const isHeld = useIsFormHeld();
  const { isDirty, isValid, isSubmitting } = useFormState();
  // A save that hangs must not lock anybody in.
  const [savePress, leavePress] = [useRef(false), useRef(false)];
  const textColor = calculateTextColorFromBaseHexColor(hexColorFromThemeColor(backgroundColor));
  const hasChanges = isDirty || isHeld;
  useKeepChanges(hasChanges);

  // The keyboard closes first. Until the action is done, further presses don't count.
  const runOnce = async (press: { current: boolean }, action: () => unknown) => {
    if (press.current) return;
    press.current = true;
    try {
      await wait(100);
      await action();
    } finally {
      press.current = false;
    }
  };
  const save = () => {
    Keyboard.dismiss();
    runOnce(savePress, saveButtonOverride ?? submit);
  };
  const leave = () => {
    Keyboard.dismiss();
    if (hasChanges && onLeaveDirtyForm) {
      runOnce(leavePress, onLeaveDirtyForm);
      return;
    }
    if (backButtonAnalyticsEventName) Analytics.track(backButtonAnalyticsEventName);
    if (backButtonOverride) runOnce(leavePress, backButtonOverride);
    else goBack();
  };

  const handleEscape = useEffectEvent(leave);
  useEffect(() => (isFocused ? onEscape(() => handleEscape()) : undefined), [isFocused]);
  const glyph = { iconColor: textColor, onPress: leave };
  const left = {
    back: <BackButton {...glyph} />,
    close: <CloseButton {...glyph} />,
    dismiss: <DismissButton onPress={leave} />,
  };
  useScreenHeader(
    <ScreenHeader
      variant={variant}
      backgroundColor={backgroundColor}
      inColumn
      titleWidthRatio={title ? 2 : 0}
      LeftAlignedComponent={
        leftButtonLabel ? <TextButton label={leftButtonLabel} onPress={leave} /> : left[leftButtonType]
      }
      TitleComponent={
        title ? <TitleText title={title} textColor={textColor} onPress={leave} {...titleProps} /> : undefined
      }
      RightAlignedComponent={
        hideSaveButton ? undefined : (
          <Box variant="basicRow" columnGap="xs">
            {(isSubmitting || isHeld) && <ActivityIndicator noFill />}
            <TextButton
              label={saveButtonLabel}
              disabled={isHeld || (saveButtonDisabled ?? (!isValid || !isDirty || isSubmitting))}
              onPress={save}
            />
          </Box>
        )
      }
    />,
  );
  return null;
}
