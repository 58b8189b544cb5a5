import type { CompareColumn } from '@/core/state/reactiveVariables';
import { generateDayViewData } from '../dayGrid/dayLayout';
import { Day } from '../views/columns/Day';
import { useComparedItems } from './useComparedItems';

interface CompareItemDataProps extends CompareColumn {
  gridContainerWidth: number;
}

export function CompareItemData({ gridContainerWidth, ...column }: CompareItemDataProps) {
  const items = useComparedItems(column);
  return (
    <Day
      userId={column.user?.id}
      date={column.date}
      plottedData={generateDayViewData(column.date, gridContainerWidth, items)}
      gridContainerWidth={gridContainerWidth}
    />
  );
}
