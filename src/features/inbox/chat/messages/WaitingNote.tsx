import { useEffect, useState } from 'react';
import { Text } from '@/design/primitives/Text';

/** Most messages are sent within it: the chat would jump twice with each. */
const PATIENCE_MS = 1000;

export function WaitingNote({ sentAt }: { sentAt: string }) {
  const [rest] = useState(() => Date.parse(sentAt) + PATIENCE_MS - Date.now());
  const [isLate, setIsLate] = useState(rest <= 0);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), rest);
    return () => clearTimeout(timer);
  }, [rest]);
  if (!isLate) return null;
  return (
    <Text variant="microtext" color="greyDarkest">
      Waiting to be sent…
    </Text>
  );
}
