import { useReactiveVar } from '@apollo/client/react';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveCreateTool } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { ColorName } from '@/design/theme/styleInputs';
import { AIPrompt } from './AIPrompt';

const header = (
  <ScreenHeader
    inColumn
    variant="modalCenteredTitle"
    titleWidthRatio={2}
    TitleComponent={<TitleText title="New folder" />}
    RightAlignedComponent={<TextButton label="Close" useGoBack />}
  />
);

/** The ways to a new folder. */
export function NewFolder() {
  useScreenHeader(header);
  const navigation = useNavigation<NavigationProp<Routes>>();
  const pendingTool = useReactiveVar(reactiveCreateTool);
  useEffect(() => () => void reactiveCreateTool(undefined), []);

  const startEmpty = () => {
    Analytics.track('tap_new_blank_folder');
    navigation.navigate('AddFolder');
  };
  const startFromTemplate = () => {
    Analytics.track('tap_new_blank_folder');
    navigation.navigate('FolderTemplates', { headerVariant: 'modalCenteredTitle' });
  };
  return (
    <Box flex={1} backgroundColor="white">
      <KeyboardScrollView>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m" rowGap="s">
          <WayButton
            title="Empty folder"
            text="Choose your own tools"
            color="white"
            backgroundColor="ctaPrimaryButton"
            onPress={startEmpty}
          />
          <WayButton
            title="Start from a template"
            text="Recommended tools"
            color="primary"
            backgroundColor="greyLightest"
            onPress={startFromTemplate}
          />
          {!pendingTool && <AIPrompt />}
        </SurfaceAwareContainer>
      </KeyboardScrollView>
    </Box>
  );
}

interface WayButtonProps {
  title: string;
  text: string;
  color: ColorName;
  backgroundColor: ColorName;
  onPress: () => void;
}

const WayButton = ({ title, text, color, backgroundColor, onPress }: WayButtonProps) => (
  <Button borderRadius="blockButton" padding="m" backgroundColor={backgroundColor} onPress={onPress}>
    <Box alignItems="center">
      <Text fontWeight="medium" color={color}>
        {title}
      </Text>
      <Text variant="metadata-m" color={color}>
        {text}
      </Text>
    </Box>
  </Button>
);
