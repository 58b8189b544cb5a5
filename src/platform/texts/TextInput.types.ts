import type { Ref } from 'react';
import type { TextInputProps as PlatformProps, TextInputInstance } from 'react-native';

export interface TextInputProps extends Omit<PlatformProps, 'ref' | 'numberOfLines'> {
  /** Of a text of several lines: how many there are at least. It grows with its text. */
  rows?: number | undefined;
  ref?: Ref<TextInputInstance> | undefined;
}
