import { useEffect, useState } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import type { TextInputProps } from 'react-native';
import { getDefaultFormatter, loadPhoneFormat, type TextFieldType } from './textFieldTypes';

export interface UseTextFieldInputs extends Pick<TextInputProps, 'onBlur' | 'onChangeText' | 'onFocus'> {
  name: string;
  type?: TextFieldType | undefined;
  setValueOnChangeText?: boolean | undefined;
  formatter?: ((text: string) => string | undefined) | undefined;
}

export function useTextField({
  name,
  type,
  setValueOnChangeText = true,
  onBlur,
  onChangeText,
  onFocus,
  formatter,
}: UseTextFieldInputs) {
  const { setValue, trigger } = useFormContext();
  const { field, fieldState } = useController({ name });
  const [focused, setFocused] = useState(false);
  const isInvalid = fieldState.error !== undefined;

  useEffect(() => {
    if (type === 'phone') loadPhoneFormat().catch(() => {});
  }, [type]);

  const handleOnChangeText = (text: string) => {
    const formatted = text && (formatter?.(text) ?? getDefaultFormatter(type)(text));
    const shouldTouch = formatted === '' || isInvalid;
    if (setValueOnChangeText) {
      setValue(name, formatted, { shouldDirty: true, shouldTouch, shouldValidate: true });
    } else if (shouldTouch) field.onBlur();
    onChangeText?.(formatted);
  };

  return {
    value: field.value as unknown,
    /** The field is wrong, and the user has been there. */
    hasError: isInvalid && fieldState.isTouched,
    focused,
    handleOnChangeText,
    handleClear: () => handleOnChangeText(''),
    handleOnFocus: (event: Parameters<NonNullable<TextInputProps['onFocus']>>[0]) => {
      setFocused(true);
      onFocus?.(event);
    },
    handleOnBlur: (event: Parameters<NonNullable<TextInputProps['onBlur']>>[0]) => {
      field.onBlur();
      trigger(name);
      setFocused(false);
      onBlur?.(event);
    },
  };
}
