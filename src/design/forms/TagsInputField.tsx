import { useController, useFormContext } from 'react-hook-form';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { palette } from '../theme/palette';
import { TagChip } from './TagChip';
import { TextField, type TextFieldProps } from './TextField';

const ENTRY = 'tagsInput';

interface TagsInputFieldProps extends Omit<TextFieldProps, 'name'> {
  /** The field of the form that holds the list. */
  name: string;
  placeholderText?: string;
  /** Shown while there are no tags. */
  tagsPlaceholderText?: string;
  submitButtonLabel?: string;
}

export function TagsInputField({
  name,
  placeholderText,
  tagsPlaceholderText,
  submitButtonLabel,
  ...props
}: TagsInputFieldProps) {
  const { getValues, setValue } = useFormContext();
  const { field } = useController({ name });
  const tags = (field.value ?? []) as readonly string[];

  const setTags = (next: readonly string[]) =>
    setValue(name, next, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
  const submit = () => {
    const tag = String(getValues(ENTRY) ?? '').trim();
    if (!tag) return;
    setTags([...((getValues(name) as readonly string[] | undefined) ?? []), tag]);
    setValue(ENTRY, '');
  };

  return (
    <>
      <TextField
        name={ENTRY}
        variant="framed"
        withoutFormatting
        textVariant="default"
        placeholder={placeholderText}
        placeholderTextColor={palette.grey}
        clearButtonMode="never"
        returnKeyType="next"
        submitBehavior="submit"
        blurOnSubmit={false}
        onSubmitEditing={submit}
        onBlur={(event) => isFieldLeft(event) && submit()}
        RightAlignedComponent={
          submitButtonLabel ? (
            <Button onPress={submit}>
              <Text color="blue">{submitButtonLabel}</Text>
            </Button>
          ) : undefined
        }
        {...props}
      />
      <Box flexDirection="row" flexWrap="wrap" marginTop="xl">
        {!tags.some(Boolean) && tagsPlaceholderText && (
          <Text flex={1} textAlign="right" color="greyDarkest">
            {tagsPlaceholderText}
          </Text>
        )}
        {tags.map((tag, index) =>
          // Imported lists may hold empty ones, which aren't saved.
          tag ? (
            <TagChip
              // biome-ignore lint/suspicious/noArrayIndexKey: equal tags are allowed
              key={index}
              tag={{ index, name: tag }}
              onPress={() => setTags(tags.filter((_, other) => other !== index))}
            />
          ) : null,
        )}
      </Box>
    </>
  );
}
