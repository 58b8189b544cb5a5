import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { pictures } from '@/design/images/assetImages';
import { EducationModal } from './EducationModal';

/** Follows the first meal plan preferences. */
export const MealPlanPreferencesSuccess = () => (
  <EducationModal
    analyticsId="meal plan preferences success"
    headerImageSource={pictures['meal-plan/success-prompt/success_header']}
    buttonImageSource={pictures['meal-plan/success-prompt/success_button_image']}
    previewImageHeight={85}
    previewBottomPosition={45}
    header="You're All Set Up!"
    description={
      'If anything changes, you can adjust your preferences any time by simply tapping the "preferences" button.'
    }
    onPressNext={useCloseScreen()}
  />
);
