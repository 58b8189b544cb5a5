import { getInitialURL } from 'expo-linking';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { reactiveAuthenticated, reactiveInviteToken } from '@/core/state/reactiveVariables';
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

/** Whether somebody who is signed in has it. Before, it is for whoever signs in next. */
let isOwned = false;

/** The way to an answer may lead through a sign-up, with a mail to open and a page that is read anew. */
async function keepToken(token: string | null | undefined): Promise<void> {
  if (isOwned) await (token ? setItem(KEY, token) : deleteItem(KEY));
  await (token && !isOwned ? setItem(KEY, token, false) : deleteItem(KEY, false));
}

function followToken(token: string | null | undefined): void {
  reactiveInviteToken.onNextChange(followToken);
  keepToken(token).catch(() => {});
}

/** For each sign-in, once its person is known: gives them the invitation that was opened before, or else their own. */
export async function takeUpInvite(): Promise<void> {
  isOwned = true;
  const own = await getItem(KEY);
  const token = reactiveInviteToken();
  if (token) await keepToken(token);
  else if (own) reactiveInviteToken(own);
}

/** What somebody leaves unanswered is there at their next sign-in, and for nobody else. */
function followSession(isSignedIn: boolean): void {
  reactiveAuthenticated.onNextChange(followSession);
  if (isSignedIn || !isOwned) return;
  isOwned = false;
  reactiveInviteToken(undefined);
}

/** For the start, before a screen gives the page an address of its own. */
export async function recallInvite(): Promise<void> {
  reactiveInviteToken.onNextChange(followToken);
  reactiveAuthenticated.onNextChange(followSession);
  try {
    const token = parseTokenFromUrl(await getInitialURL()) ?? (await getItem(KEY, false));
    if (token) reactiveInviteToken(token);
  } catch (error) {
    console.warn('The first link is unreadable', error);
  }
}

/** For the root screen: takes invitations from links that are opened while the app runs. */
export function useDeeplinks(): void {
  useEffect(() => {
    const subscription = Linking.addEventListener('url', ({ url }) => handleInviteToken(url));
    return () => subscription.remove();
  }, []);
}
