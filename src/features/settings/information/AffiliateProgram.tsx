import { Linking } from 'react-native';
import { AFFILIATE_FORM_URL } from '@/core/config/constants';
import { ActionButton } from '@/design/buttons/ActionButton';
import { pictures } from '@/design/images/assetImages';
import { Text } from '@/design/primitives/Text';
import { InformationPage } from './InformationPage';

/** How people earn money by telling others of the app. */
export const AffiliateProgram = () => (
  <InformationPage
    picture={pictures['static-settings-screens/piggy-bank']}
    kicker="Tarvo Affiliate Program"
    kickerColor="turquoise"
    headline="Earn money when you introduce friends and family to Tarvo."
  >
    <Text marginBottom="s">
      Refer Tarvo to your friends and family*, and earn 50% of all referred subscriptions. There's no limit to
      how much you can earn.
    </Text>
    <Text marginBottom="xl">
      * To qualify for a referral bonus, the invited person must create their own subscription to Tarvo,
      separate from yours.
    </Text>
    <ActionButton
      variant="primaryAction"
      label="Apply now"
      onPress={() => Linking.openURL(AFFILIATE_FORM_URL)}
    />
  </InformationPage>
);
