import { useState } from 'react';
import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { DraggableList } from '@/design/dragLists/DraggableList';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface Row {
  id: string;
  size: number;
  backgroundColor: string;
}

const upTo = (count: number) => Math.floor(Math.random() * count);

const makeRows = (): Row[] =>
  Array.from({ length: 50 }, (_, index) => ({
    id: String(index),
    size: 50 + upTo(101),
    backgroundColor: TARVO_DEFAULT_COLORS[upTo(TARVO_DEFAULT_COLORS.length)] ?? '',
  }));

const keyOf = ({ id }: Row) => id;

/** Rows of all heights, to be dragged about. */
export function DraggableFlatListTest() {
  const [rows] = useState(makeRows);
  return (
    <Box flex={1} backgroundColor="white">
      <DraggableList
        listKey="DraggableFlatListTest"
        listContainerType="flatlist"
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => <ColoredRow {...item} />}
        onDragEnd={() => {}}
      />
    </Box>
  );
}

const ColoredRow = ({ id, size, backgroundColor }: Row) => (
  <Button style={{ backgroundColor }} onPress={() => console.log(`PRESSED: ${id}`)}>
    <Box width="100%" height={size} padding="xs" borderWidth={1} borderColor="white">
      <Text fontWeight="medium">Index: {id}</Text>
      <Text variant="metadata-m">
        {'Height:  '}
        {size}
      </Text>
    </Box>
  </Button>
);
