import { Text } from '@/design/primitives/Text';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { TaskStatus } from '@/graphql/operations.generated';
import { getTextProps } from './getTextProps';

export interface ItemBodyProps {
  item: ListItemRecord;
  textColor: string;
  /** The status to draw. */
  status: TaskStatus;
  showListName?: boolean | undefined;
}

export function ChecklistItem(props: ItemBodyProps) {
  const { title } = getTextProps(props.textColor, props.status === TaskStatus.complete);
  return (
    <>
      <Text {...title}>{props.item.name}</Text>
      <ItemDescription {...props} />
    </>
  );
}

/** The second line of checklists and shopping lists. */
export function ItemDescription({ item, textColor, status, showListName = false }: ItemBodyProps) {
  const texts = [showListName && item.list?.name, item.description].filter(Boolean);
  if (texts.length === 0) return null;
  const { subtitle } = getTextProps(textColor, status === TaskStatus.complete);
  return <Text {...subtitle}>{texts.join(' • ')}</Text>;
}
