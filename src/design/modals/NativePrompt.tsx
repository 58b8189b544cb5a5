import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { type DialogButton, showDialog } from '@/core/state/dialogs';
import type { ColorInput } from '../theme/colorMaths';

export interface NativePromptHandle {
  show: () => void;
  hide: () => void;
}

export interface NativePromptProps {
  title: string;
  description?: string | undefined;
  showTextInput?: boolean | undefined;
  textInputValue?: string | undefined;
  onChangeText?: ((text: string) => void) | undefined;
  cancelButtonLabel?: string | undefined;
  cancelButtonColor?: ColorInput | undefined;
  cancelButtonBold?: boolean | undefined;
  onCancel?: (() => void) | undefined;
  acceptButtonLabel: string;
  acceptButtonColor?: ColorInput | undefined;
  acceptButtonBold?: boolean | undefined;
  onAccept?: ((text: string) => void) | undefined;
  ref?: Ref<NativePromptHandle>;
}

/** Asks for one text, or for a yes, in a dialog of the system's kind. */
export function NativePrompt({ ref, ...inputs }: NativePromptProps) {
  const [prompt] = useState(() => createPrompt(inputs));
  useLayoutEffect(() => prompt.update(inputs));
  useImperativeHandle(ref, () => prompt, [prompt]);
  useEffect(() => prompt.hide, [prompt]);
  return null;
}

function createPrompt(first: NativePromptProps) {
  let inputs = first;
  let close: (() => void) | undefined;

  const show = () => {
    if (close) return;
    Keyboard.dismiss();
    const { title, description, showTextInput, textInputValue = '' } = inputs;
    const buttons: DialogButton[] = [
      {
        text: inputs.acceptButtonLabel,
        color: inputs.acceptButtonColor,
        bold: inputs.acceptButtonBold,
        onPress: (value) => {
          close = undefined;
          inputs.onAccept?.(value);
        },
      },
    ];
    if (inputs.cancelButtonLabel || inputs.onCancel) {
      buttons.unshift({
        text: inputs.cancelButtonLabel || 'Cancel',
        style: 'cancel',
        color: inputs.cancelButtonColor,
        bold: inputs.cancelButtonBold,
        onPress: () => {
          close = undefined;
          inputs.onCancel?.();
        },
      });
    }
    close = showDialog({
      kind: showTextInput ? 'prompt' : 'alert',
      title,
      message: description,
      defaultValue: textInputValue,
      onChangeText: (text) => inputs.onChangeText?.(text),
      buttons,
    });
  };
  const hide = () => {
    close?.();
    close = undefined;
  };
  const update = (next: NativePromptProps) => {
    inputs = next;
  };
  return { show, hide, update };
}
