import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';
import { Linking } from 'react-native';
import { STORE_URL } from '@/core/config/constants';

/** Whether people can say here what they think of the app. */
export const canReview = async (): Promise<boolean> => STORE_URL !== '' || (await hasAction());

/** Asks for a review; where the system has no question for that, the page of the store opens if asked to. */
export async function requestStoreReview({ opensPage = false } = {}): Promise<void> {
  if ((await isAvailableAsync()) && (await hasAction())) await requestReview();
  else if (opensPage && STORE_URL) await Linking.openURL(STORE_URL);
}
