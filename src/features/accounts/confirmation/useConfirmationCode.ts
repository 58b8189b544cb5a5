import type { DocumentNode } from 'graphql';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  CodeTypeEnum,
  type ConfirmConfirmationCodeMutation,
  useConfirmConfirmationCodeMutation,
  useSendConfirmationCodeMutation,
} from '@/graphql/operations.generated';

export const CODE_LENGTH = 6;
const PAUSE = 30_000;

type ConfirmedUser = NonNullable<ConfirmConfirmationCodeMutation['confirmConfirmationCode']>['user'];

interface ConfirmationCodeOptions {
  email: string | null | undefined;
  /** The query through which the screen reads its user; it is asked again after each step. */
  userQuery: DocumentNode;
  onConfirmed: (user: ConfirmedUser | undefined) => void;
}

/** `lastSentAt` is the time of the last successful send, if there was one. */
export const shouldSendConfirmationCode = (lastSentAt: number | undefined): boolean =>
  lastSentAt === undefined || Date.now() - lastSentAt > PAUSE;

/** Sends a code to the address at once and whenever it changes, and confirms the address by it. */
export function useConfirmationCode({ email, userQuery, onConfirmed }: ConfirmationCodeOptions) {
  const [code, setCode] = useState('');
  const [send] = useSendConfirmationCodeMutation();
  const [confirm, { error }] = useConfirmConfirmationCodeMutation();
  const lastSent = useRef<{ email: typeof email; at: number }>(undefined);
  const underway = useRef<string>(undefined);
  const refetchQueries = [{ query: userQuery }];

  const handleSendConfirmationCode = async (inBackground = false) => {
    // The pause is for one address: whoever has just corrected it needs a code now.
    const lastSentAt = lastSent.current?.email === email ? lastSent.current?.at : undefined;
    if (!email || !shouldSendConfirmationCode(lastSentAt)) return;
    try {
      const variables = { input: { codeType: CodeTypeEnum.Email } };
      const { data } = await send({ variables, refetchQueries, context: { inBackground } });
      if (data?.sendConfirmationCode?.success) lastSent.current = { email, at: Date.now() };
    } catch {
      // Without a time, the next press sends at once.
    }
  };

  const submitCode = async (text = code) => {
    if (!text || underway.current === text) return;
    underway.current = text;
    try {
      const variables = { input: { code: text, codeType: CodeTypeEnum.Email } };
      const { data } = await confirm({ variables, refetchQueries });
      onConfirmed(data?.confirmConfirmationCode?.user ?? undefined);
    } catch {
      // The screen shows that it failed.
    } finally {
      underway.current = undefined;
    }
  };

  const changeCode = (text: string) => {
    const next = text.slice(0, CODE_LENGTH);
    setCode(next);
    if (next !== code && next.length === CODE_LENGTH) submitCode(next);
  };

  const sendFirst = useEffectEvent(() => handleSendConfirmationCode(true));
  useEffect(() => {
    if (email) sendFirst();
  }, [email]);

  return { code, changeCode, submitCode, handleSendConfirmationCode, hasFailed: error !== undefined };
}
