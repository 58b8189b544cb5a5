import { memo } from 'react';
import { ListHint } from '../listScreen/ListHint';

interface ListFooterProps {
  sortType: string;
  showCheckedItems: boolean;
}

export const ListFooterComponent = memo(({ sortType, showCheckedItems }: ListFooterProps) =>
  sortType === 'due_date' ? null : (
    <ListHint
      text={
        showCheckedItems
          ? 'Hide checked items in the options menu to reorder tasks'
          : 'Reorder list by pressing and holding a task'
      }
    />
  ),
);
