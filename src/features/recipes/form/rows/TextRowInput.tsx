import { ListInput } from './ListInput';
import type { RowInputProps } from './RowsEditor';
import { useRowText } from './useRowText';

interface TextRowInputProps extends RowInputProps {
  placeholderText: string;
  multiline?: boolean;
}

/** A row that is one text: the title of a section, or a step. */
function TextRowInput({ name, ...props }: TextRowInputProps) {
  const [text, changeText] = useRowText(`${name}.text`);
  return <ListInput draggable value={text} onChangeText={changeText} {...props} />;
}

export const SectionItemInput = (props: RowInputProps) => (
  <TextRowInput placeholderText="Enter section name" {...props} />
);

export const DirectionItemInput = (props: RowInputProps) => (
  <TextRowInput placeholderText="Enter directions" multiline {...props} />
);
