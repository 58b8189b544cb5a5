import { getInitialURL } from 'expo-linking';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';
import { deleteItem, getItem, setItem } from '@/core/state/storage';

export function parseTokenFromUrl(url: string | null | undefined): string | undefined {
  const token = new URLSearchParams(url?.split('#')[0]?.split('?')[1]).get('token');
  return token && /^[\w.~-]{1,500}$/.test(token) ? token : undefined;
}

/** Keeps the token of an invitation link until somebody is signed in who can take it up. */
export function handleInviteToken(url: string | null | undefined): void {
  const token = parseTokenFromUrl(url);
  if (token) reactiveInviteToken(token);
}

const KEY = 'app/invite';

/** The way to an answer may lead through a sign-up, with a mail to open and a page that is read anew. */
function keepToken(token: string | null | undefined): void {
  reactiveInviteToken.onNextChange(keepToken);
  (token ? setItem(KEY, token, false) : deleteItem(KEY, false)).catch(() => {});
}

async function recallToken(): Promise<void> {
  reactiveInviteToken.onNextChange(keepToken);
  const url = await getInitialURL();
  const token = parseTokenFromUrl(url) ?? (await getItem(KEY, false));
  if (token) reactiveInviteToken(token);
}

/** For the root screen: takes invitations from the link that started the app and from those that follow. */
export function useDeeplinks(): void {
  useEffect(() => {
    recallToken().catch((error) => console.warn('The first link is unreadable', error));
    const subscription = Linking.addEventListener('url', ({ url }) => handleInviteToken(url));
    return () => subscription.remove();
  }, []);
}
