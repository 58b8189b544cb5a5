import { Text } from '@/design/primitives/Text';
import { TaskStatus } from '@/graphql/operations.generated';
import { type ItemBodyProps, ItemDescription } from './ChecklistItem';
import { getTextProps } from './getTextProps';
import { quantityText } from './quantityText';

export function ShoppingListItem(props: ItemBodyProps) {
  const { name, numberOf, measurement } = props.item;
  const { title } = getTextProps(props.textColor, props.status === TaskStatus.complete);
  return (
    <>
      <Text {...title}>{`${name} ${quantityText(numberOf, measurement)}`.trimEnd()}</Text>
      <ItemDescription {...props} />
    </>
  );
}
