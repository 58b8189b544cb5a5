import { TextField } from '@/design/forms/TextField';
import { palette } from '@/design/theme/palette';

interface BulkInputProps {
  /** The field of the form. */
  name: string;
  label: string;
  placeholderText: string;
  minHeight: number;
}

/** A text of many lines. */
export const BulkInput = ({ name, label, placeholderText, minHeight }: BulkInputProps) => (
  <TextField
    name={name}
    accessibilityLabel={label}
    variant="framed"
    textVariant="default"
    withoutFormatting
    multiline
    scrollEnabled={false}
    clearButtonMode="never"
    placeholder={placeholderText}
    placeholderTextColor={palette.greyDarkest}
    paddingHorizontal="m"
    paddingVertical="s"
    style={{ minHeight, fontVariant: ['tabular-nums'] }}
  />
);
