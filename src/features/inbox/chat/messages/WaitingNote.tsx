import { useEffect, useState } from 'react';
import { isStored } from '@/core/data/unsent/letters';
import { Text } from '@/design/primitives/Text';
import { STORAGE_FULL } from '@/design/toasts/useUnsentNotice';

/** Most messages are sent within it: the chat would jump twice with each. */
const PATIENCE_MS = 1000;

export function WaitingNote({ id, sentAt }: { id: string; sentAt: string }) {
  const [rest] = useState(() => Date.parse(sentAt) + PATIENCE_MS - Date.now());
  const [isLate, setIsLate] = useState(rest <= 0);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), rest);
    return () => clearTimeout(timer);
  }, [rest]);
  if (!isLate) return null;
  return (
    <Text variant="microtext" color="greyDarkest" textAlign="right">
      Waiting to be sent…{!isStored({ kind: 'chat', id }) && `\n${STORAGE_FULL}`}
    </Text>
  );
}
