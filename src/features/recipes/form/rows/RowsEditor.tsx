import { type ReactNode, useState } from 'react';
import { useFieldArray } from 'react-hook-form';
import { DraggableList, type ScrollViewContext } from '@/design/dragLists/DraggableList';
import { Box } from '@/design/primitives/Box';
import type { RecipeFormValues } from '../recipeFormValues';
import { AddListItemButton } from './AddListItemButton';
import { AddListItemContainer } from './AddListItemContainer';
import { nextRowId } from './nextRowId';
import { LONG_PRESS_TO_DRAG_MS } from './sizes';

type RowsName = 'ingredientsList' | 'directionSteps';
type RowOf<Name extends RowsName> = RecipeFormValues[Name][number];
type NewRow<Row> = Row extends unknown ? Omit<Row, 'id'> : never;

export interface RowInputProps {
  /** The row's place in the form: "directionSteps.0". */
  name: string;
  /** A row that has just been added takes the focus. */
  autoFocus: boolean;
  onFocus: () => void;
  onPressDelete: () => void;
}

interface RowsEditorProps<Name extends RowsName> {
  name: Name;
  listKey: string;
  scrollViewContext: ScrollViewContext;
  renderRow: (row: RowOf<Name>, props: RowInputProps) => ReactNode;
  /** What can be added, by the label of its button. */
  newRows: Readonly<Record<string, NewRow<RowOf<Name>>>>;
}

/** Edits a list of the form row by row. A letter typed redraws its own row alone. */
export function RowsEditor<Name extends RowsName>({
  name,
  listKey,
  scrollViewContext,
  renderRow,
  newRows,
}: RowsEditorProps<Name>) {
  const { fields, append, remove, move } = useFieldArray<RecipeFormValues, RowsName, 'fieldKey'>({
    name,
    keyName: 'fieldKey',
  });
  const [addedId, setAddedId] = useState<string>();
  const indexOf = (id: string) => fields.findIndex((row) => row.id === id);
  return (
    <>
      <DraggableList
        listContainerType="none"
        listKey={listKey}
        data={fields}
        keyExtractor={({ id }) => id}
        longPressDuration={LONG_PRESS_TO_DRAG_MS}
        scrollViewContext={scrollViewContext}
        renderItem={({ item }) => {
          const index = indexOf(item.id);
          const props = {
            name: `${name}.${index}`,
            autoFocus: item.id === addedId,
            onFocus: () => setAddedId(undefined),
            onPressDelete: () => remove(index),
          };
          return (
            <Box paddingHorizontal="m" paddingVertical="xxs">
              {renderRow(item as RowOf<Name>, props)}
            </Box>
          );
        }}
        onDragEnd={(_, id, toIndex) => {
          const index = indexOf(id);
          if (index >= 0 && index !== toIndex) move(index, toIndex);
        }}
      />
      <AddListItemContainer>
        {Object.entries(newRows).map(([label, row]) => (
          <AddListItemButton
            key={label}
            label={label}
            onPress={() => {
              const id = nextRowId(fields);
              append({ ...row, id } as never);
              setAddedId(id);
            }}
          />
        ))}
      </AddListItemContainer>
    </>
  );
}
