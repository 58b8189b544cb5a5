import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { Analytics } from '@/core/reporting/analytics';
import { useGoBack } from '@/design/headers/useGoBack';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroyWidgetMutation, type WidgetTypeEnum } from '@/graphql/operations.generated';

interface WidgetToDelete {
  widgetType: WidgetTypeEnum;
  widgetId: string | undefined;
}

export function useConfirmDeleteWidget({ widgetType, widgetId }: WidgetToDelete) {
  const [destroyWidget] = useDestroyWidgetMutation();
  const [confirmAction] = useConfirmAction();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();
  const description = widgetType === 'WeatherForecast' ? 'weather forecast' : 'widget';

  const deleteWidget = async () => {
    if (!widgetId) return;
    try {
      await deleteHere(widgetId, () =>
        destroyWidget({
          variables: { input: { widgetId } },
          update: (cache) => evictRecord(cache, { __typename: 'Widget', id: widgetId, type: widgetType }),
        }),
      );
    } catch {
      sayNotSaved();
      return;
    }
    Analytics.track('delete_tool', { type: widgetType });
    goBack();
  };

  const confirmDeleteWidget = () =>
    confirmAction({ title: 'Are you sure?', options: [`Delete ${description}`], destructiveButtonIndex: 0 }, [
      deleteWidget,
    ]);
  return [confirmDeleteWidget] as const;
}
