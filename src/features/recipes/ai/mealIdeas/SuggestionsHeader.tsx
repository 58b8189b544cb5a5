import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { Icon } from '@/design/icons/Icon';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';

export const SuggestionsHeader = ({ onPressDone }: { onPressDone: () => void }) => (
  <ScreenWithBackground variant="purple" modal>
    <ScreenHeader
      variant="modalCenteredTitle"
      backgroundOpacity={0}
      RightAlignedComponent={<TextButton label="Done" color="primary" onPress={onPressDone} />}
    />
    <SurfaceAwareContainer alignItems="center" paddingBottom="l" rowGap="xs">
      <Icon name="Stars" width={38} height={34} />
      <Text role="heading" variant="headline-m" fontWeight="bold" textAlign="center">
        Here are a few suggestions.
      </Text>
      <Text textAlign="center">Tap to preview a suggestion before adding it to your meal plan.</Text>
    </SurfaceAwareContainer>
  </ScreenWithBackground>
);
