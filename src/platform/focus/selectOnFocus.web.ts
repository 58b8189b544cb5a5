import type { TextInputProps } from 'react-native';

type OnFocus = TextInputProps['onFocus'];

/** Browsers select a moment after the focus: never what was typed since, or the next letter would replace it. */
export const selectOnFocus = (onFocus?: OnFocus): Pick<TextInputProps, 'onFocus'> => ({
  onFocus(event) {
    onFocus?.(event);
    const field = event.target as unknown as HTMLInputElement;
    const text = field.value;
    setTimeout(() => {
      if (document.activeElement === field && field.value === text) field.select();
    });
  },
});
