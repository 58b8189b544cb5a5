import { getInitialURL } from 'expo-linking';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';

export function parseTokenFromUrl(url: string | null | undefined): string | undefined {
  const token = new URLSearchParams(url?.split('#')[0]?.split('?')[1]).get('token');
  return token && /^[\w.~-]{1,500}$/.test(token) ? token : undefined;
}

/** Keeps the token of an invitation link until somebody is signed in who can take it up. */
export function handleInviteToken(url: string | null | undefined): void {
  const token = parseTokenFromUrl(url);
  if (token) reactiveInviteToken(token);
}

/** For the root screen: takes invitations from the link that started the app and from those that follow. */
export function useDeeplinks(): void {
  useEffect(() => {
    getInitialURL().then(handleInviteToken, (error) => console.warn('The first link is unreadable', error));
    const subscription = Linking.addEventListener('url', ({ url }) => handleInviteToken(url));
    return () => subscription.remove();
  }, []);
}
