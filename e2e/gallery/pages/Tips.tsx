import { useRef, useState } from 'react';
import { ActionButton } from '@/design/buttons/ActionButton';
import { pictures } from '@/design/images/assetImages';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { BlockButtons } from '@/features/settings/education/BlockButtons';
import { BottomPanelContent } from '@/features/settings/education/BottomPanelContent';
import {
  FloatingEducationBox,
  type FloatingEducationBoxHandle,
} from '@/features/settings/education/FloatingEducationBox';
import { TopPanelImage } from '@/features/settings/education/TopPanelImage';
import { useFloatingEducationHelperFunctions } from '@/features/settings/education/useFloatingEducationHelperFunctions';
import { AppFrame } from '../AppFrame';

/** A card that points at a button, with all that can be on it. */
function Tips() {
  const box = useRef<FloatingEducationBoxHandle>(null);
  const { handleOnPress } = useFloatingEducationHelperFunctions();
  const [shown, setShown] = useState(0);
  const hide = () => box.current?.hide();
  return (
    <Box flex={1} paddingTop="xl">
      <ActionButton
        variant="primaryAction"
        label={`Show the tip (${shown})`}
        onPress={() => handleOnPress(box, () => setShown(shown + 1))()}
      />
      <FloatingEducationBox
        ref={box}
        top={100}
        showOverlay
        pointerYPosition="top"
        pointerXPosition="center"
        primaryPointerColor="almond"
        TopPanelComponent={
          <TopPanelImage source={pictures['education/folder-onboarding/tools_header']} resizeMode="cover" />
        }
        BottomPanelComponent={
          <BottomPanelContent
            title="Tools"
            description="Lists, notes and more."
            FooterComponent={
              <BlockButtons
                BackButtonLabel={<Text>Back</Text>}
                NextButtonLabel={<Text color="white">Next</Text>}
                showSkip
                onPressBack={hide}
                onPressNext={hide}
                onPressSkip={hide}
              />
            }
          />
        }
      />
    </Box>
  );
}

export default () => (
  <AppFrame>
    <Tips />
  </AppFrame>
);
