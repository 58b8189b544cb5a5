import { HOST } from '@/core/config/constants';
import { currentTimeZone } from '@/core/dates/deviceTimeZone';
import { showAlert } from '@/core/state/dialogs';
import { reactiveLoggingInStatus } from '@/core/state/reactiveVariables';
import { inTime } from '@/core/timing/inTime';
import { cacheAuthAsync } from './tokenRecord';

/** Trades what Apple or Google has answered for a session of our own. Gives the text of a refusal. */
export async function exchangeNativeSignIn(
  service: 'apple' | 'google',
  proof: object,
): Promise<string | undefined> {
  const request = fetch(`${HOST}/api/v1/${service}_auth/validate`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ ...proof, time_zone: currentTimeZone(), install_plans: true }),
  });
  const answer = await inTime(request.then((response) => response.json()));
  if (answer.error) {
    reactiveLoggingInStatus('idle');
    showAlert(answer.error);
    return answer.error;
  }
  if (!answer.accessToken) throw new Error('The sign-in was answered with neither a token nor an error');
  await cacheAuthAsync(answer);
  return undefined;
}
