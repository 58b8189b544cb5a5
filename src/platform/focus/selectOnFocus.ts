import type { TextInputProps } from 'react-native';

type OnFocus = TextInputProps['onFocus'];

/** Inputs of a text field: what stands in it is selected when it is entered. */
export const selectOnFocus = (onFocus?: OnFocus): Pick<TextInputProps, 'onFocus' | 'selectTextOnFocus'> => ({
  onFocus,
  selectTextOnFocus: true,
});
