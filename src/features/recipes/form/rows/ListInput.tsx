import type { TextInputProps } from 'react-native';
import { EditableRow } from './EditableRow';
import { FramedInput } from './FramedInput';

interface ListInputProps
  extends Pick<
    TextInputProps,
    | 'value'
    | 'defaultValue'
    | 'multiline'
    | 'autoFocus'
    | 'onFocus'
    | 'onChangeText'
    | 'onBlur'
    | 'accessibilityLabel'
  > {
  placeholderText?: string;
  minHeight?: number;
  draggable?: boolean;
  onPressDelete?: () => void;
}

/** A row of one text. */
export const ListInput = ({
  placeholderText,
  minHeight,
  draggable,
  onPressDelete,
  ...input
}: ListInputProps) => (
  <EditableRow draggable={draggable} onPressDelete={onPressDelete}>
    <FramedInput
      accessibilityLabel={placeholderText}
      placeholder={placeholderText}
      scrollEnabled={false}
      style={{ minHeight, textAlignVertical: 'top' }}
      {...input}
    />
  </EditableRow>
);
