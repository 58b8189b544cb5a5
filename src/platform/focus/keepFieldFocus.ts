import type { BlurEvent } from 'react-native';

/** On phones a press beside a text field leaves its focus alone. */
export const keepFieldFocus = {};

export const isFieldLeft = (_blur: BlurEvent): boolean => true;
