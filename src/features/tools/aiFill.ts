import { useEffect, useState } from 'react';
import { AI_GENERATING_TIMEOUT } from '@/core/config/constants';

interface PollOptions {
  id: string;
  aiGeneratingAt: string | null | undefined;
  interval?: number;
  onPoll: () => unknown;
}

interface Poll {
  onPoll: () => unknown;
  stop: () => void;
}

/** One for each tool, whichever screens show it. */
const polls = new Map<string, Poll>();

const timeLeft = (aiGeneratingAt: string | null | undefined): number =>
  aiGeneratingAt ? Date.parse(aiGeneratingAt) + AI_GENERATING_TIMEOUT - Date.now() : 0;

function startPoll({ id, interval = AI_GENERATING_TIMEOUT, onPoll }: PollOptions): Poll {
  const poll: Poll = {
    onPoll,
    stop() {
      clearInterval(repeating);
      clearTimeout(ending);
      if (polls.get(id) === poll) polls.delete(id);
    },
  };
  // The last call and the end fall due together: timers of one length run in the order of their start.
  const repeating = setInterval(() => poll.onPoll(), interval);
  const ending = setTimeout(poll.stop, AI_GENERATING_TIMEOUT);
  return poll;
}

export const ai = {
  /** Whether the server is filling a tool: for a minute from the given time on. */
  generating: (aiGeneratingAt: string | null | undefined): boolean => timeLeft(aiGeneratingAt) > 0,

  /** Asks for news of a tool while it is being filled. */
  startTimeoutPolling(options: PollOptions): (() => void) | undefined {
    const { id, aiGeneratingAt, onPoll } = options;
    const running = polls.get(id);
    if (!ai.generating(aiGeneratingAt)) {
      running?.stop();
      return undefined;
    }
    // The screen that started it may be gone.
    if (running) running.onPoll = onPoll;
    const poll = running ?? startPoll(options);
    polls.set(id, poll);
    return poll.stop;
  },
};

/** `ai.generating` for a component: drawn anew when the minute has passed. */
export function useIsGenerating(aiGeneratingAt: string | null | undefined): boolean {
  const [passed, setPassed] = useState<string>();
  useEffect(() => {
    const rest = timeLeft(aiGeneratingAt);
    if (!aiGeneratingAt || rest <= 0) return;
    const timer = setTimeout(() => setPassed(aiGeneratingAt), rest);
    return () => clearTimeout(timer);
  }, [aiGeneratingAt]);
  return passed !== aiGeneratingAt && ai.generating(aiGeneratingAt);
}
