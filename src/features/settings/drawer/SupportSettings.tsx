import { useEffect, useState } from 'react';
import { Linking } from 'react-native';
import { PRIVACY_POLICY_URL, SUPPORT_URL, TERMS_OF_USE_URL, YOUTUBE_URL } from '@/core/config/constants';
import type { NestedScreen } from '@/core/navigation/routes';
import { sendError } from '@/core/reporting/crashReporter';
import { canReview, requestStoreReview } from '@/core/reporting/requestStoreReview';
import { openSupportMailToFromError, openSupportMailToFromFeedback } from '@/core/reporting/support';
import { SettingButton } from '@/design/buttons/SettingButton';
import { Shape } from '@/design/primitives/Shape';
import { store } from '@/platform/texts/store';
import { useHasPendingSteps } from '../information/useHasPendingSteps';
import { SectionLabel } from './SectionLabel';

/** Where people find help, and tell what they think. */
export function SupportSettings({ openSettings }: { openSettings: (place: NestedScreen) => void }) {
  const hasPendingSteps = useHasPendingSteps();
  const [isReviewable, setIsReviewable] = useState(false);
  useEffect(() => {
    canReview().then(setIsReviewable, sendError);
  }, []);
  return (
    <>
      <SectionLabel label="Support" />
      <SettingButton
        label="Getting started with Tarvo"
        DescriptionComponent={
          hasPendingSteps ? <Shape variant="circle" size={8} backgroundColor="red" /> : undefined
        }
        onPress={() => openSettings({ screen: 'GettingStarted' })}
      />
      <SettingButton
        label="Tarvo Affiliate Program"
        onPress={() => openSettings({ screen: 'AffiliateProgram' })}
      />
      {isReviewable && (
        <SettingButton
          label={`Rate and review in ${store.name}`}
          onPress={() => requestStoreReview({ opensPage: true }).catch(sendError)}
        />
      )}
      <SettingButton label="Give feedback or suggestion" onPress={() => openSupportMailToFromFeedback()} />
      <SettingButton label="Report an issue" onPress={() => openSupportMailToFromError()} />
      <SettingButton label="FAQs" onPress={() => Linking.openURL(SUPPORT_URL)} />
      {YOUTUBE_URL !== '' && (
        <SettingButton label="Video guides" onPress={() => Linking.openURL(YOUTUBE_URL)} />
      )}
      <SettingButton label="Terms and conditions" onPress={() => Linking.openURL(TERMS_OF_USE_URL)} />
      <SettingButton
        label="Privacy policy"
        borderBottomWidth={0}
        onPress={() => Linking.openURL(PRIVACY_POLICY_URL)}
      />
    </>
  );
}
