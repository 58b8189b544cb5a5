import type { TextInputProps } from 'react-native';

type OnFocus = TextInputProps['onFocus'];

/**
 * Whoever comes by a key may type on at once. A press puts the caret somewhere only after the focus, so that the text is
 * selected then: never what was typed since, or the next letter would replace it. Safari also puts the caret where a press
 * ends, if the text was selected when it began.
 */
export const selectOnFocus = (onFocus?: OnFocus): Pick<TextInputProps, 'onFocus'> => ({
  onFocus(event) {
    onFocus?.(event);
    const field = event.target as unknown as HTMLInputElement;
    const text = field.value;
    if (!field.matches(':active')) field.select();
    setTimeout(() => {
      if (document.activeElement === field && field.value === text) field.select();
    });
  },
});
