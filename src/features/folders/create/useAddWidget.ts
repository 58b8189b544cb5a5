import { useCreateWidgetMutation } from '@/graphql/operations.generated';

interface NewWidget {
  discussionId: string;
  stackId?: string | undefined;
  location?: { name?: string } | undefined;
  onAfter?: () => void;
  /** Makes it once, however often it is tried. */
  idempotencyKey?: string;
}

export function useAddWidget() {
  const [createWidget] = useCreateWidgetMutation();
  return {
    async createWeatherForecastWidget({
      discussionId,
      stackId,
      location,
      onAfter,
      idempotencyKey,
    }: NewWidget) {
      const metadata = location && JSON.stringify(location);
      const input = { type: 'WeatherForecast' as const, stackId, name: location?.name ?? '', metadata };
      const result = await createWidget({
        variables: { input: { discussionId, input } },
        context: { idempotencyKey },
      });
      onAfter?.();
      return result;
    },
  };
}
