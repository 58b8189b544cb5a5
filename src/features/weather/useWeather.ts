import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useReactiveSettings } from '@/core/state/settings';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { LIFETIME_MS } from './weatherCache';

/** An answer is kept from when it came: by then the next question must not find it any more. */
const LONGEST_ANSWER_MS = 60_000;

interface WeatherQuestion<Answer> {
  ask: (bypassCache: boolean) => Promise<Answer | undefined>;
  /** What the answer depends on beside the unit: it is asked for anew when this changes, and not at all without it. */
  topic: string | undefined;
  /** Asks past the cache when the app is back in front. */
  refreshesOnReturn?: boolean;
}

/** The latest answer to a question about the weather; nothing until there is one, or when it can't be had. */
export function useWeather<Answer>({ ask, topic, refreshesOnReturn = true }: WeatherQuestion<Answer>) {
  const { temperatureUnit } = useReactiveSettings('weather');
  const [answer, setAnswer] = useState<Answer>();
  const turn = useRef(0);

  const load = async (bypassCache: boolean) => {
    turn.current += 1;
    const own = turn.current;
    const next = await ask(bypassCache);
    if (own === turn.current) setAnswer(next);
  };

  const handleTopic = useEffectEvent(() => load(false));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every answer is in the unit of its time.
  useEffect(() => {
    if (topic === undefined) return;
    handleTopic();
    // A tablet may show the same screen all day.
    const timer = setInterval(() => handleTopic(), LIFETIME_MS + LONGEST_ANSWER_MS);
    return () => clearInterval(timer);
  }, [topic, temperatureUnit]);
  useHandleAppStateChange({
    onActive: () => {
      if (refreshesOnReturn && topic !== undefined) load(true);
    },
  });
  return answer;
}
