import { useController, useFormContext } from 'react-hook-form';
import { ListInput } from './ListInput';
import type { RowInputProps } from './RowsEditor';

interface TextRowInputProps extends RowInputProps {
  placeholderText: string;
  multiline?: boolean;
}

/** A row that is one text: the title of a section, or a step. */
function TextRowInput({ name, ...props }: TextRowInputProps) {
  const { setValue } = useFormContext();
  const { field } = useController({ name: `${name}.text` });
  return (
    <ListInput
      draggable
      value={field.value ?? ''}
      onChangeText={(text) => setValue(field.name, text, { shouldDirty: true })}
      {...props}
    />
  );
}

export const SectionItemInput = (props: RowInputProps) => (
  <TextRowInput placeholderText="Enter section name" {...props} />
);

export const DirectionItemInput = (props: RowInputProps) => (
  <TextRowInput placeholderText="Enter directions" multiline {...props} />
);
