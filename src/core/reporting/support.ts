import { Linking } from 'react-native';
import { APP_VERSION } from '@/core/config/buildConfig';
import { STORE_URL, SUPPORT_EMAIL } from '@/core/config/constants';
import { describeDevice } from '@/platform/texts/describeDevice';

export const getAppStoreRedirectLink = (): string => STORE_URL;

const device = () => `  ${'-'.repeat(28)}
  Date: ${new Date().toISOString()}
  ${describeDevice()}
  App version: ${APP_VERSION}`;

function openMail(subject: string, body: string): void {
  const query = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  Linking.openURL(`mailto:${SUPPORT_EMAIL}?${query}`).catch(() => {});
}

export function openSupportMailToFromError(eventId?: string, error?: unknown): void {
  openMail(
    error ? 'Unknown error in app; support required.' : 'Report bug or error in Tarvo',
    `Please describe the bug or error you experienced and any details on what you were doing when it happened. If possible, attach any photos or videos as it would help us more quickly fix the issue.\n\n\n\n\n${device()}\n\n  ${eventId ? `Event id: ${eventId}` : ''}\n\n  ${error ? `Error: ${error}` : ''}\n  `,
  );
}

export function openSupportMailToFromFeedback(): void {
  openMail('Feedback for Tarvo', 'Let us know how we can improve Tarvo…');
}

export function openSupportMailToFromSearchFeedback(): void {
  openMail(
    'Search results feedback',
    `Please describe what you were searching for and which terms you tried that did not return matching results:\n\n\n\n${device()}\n  `,
  );
}
