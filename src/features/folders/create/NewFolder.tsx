import { useReactiveVar } from '@apollo/client/react';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Routes } from '@/app/navigation/routes';
import { Analytics } from '@/app/reporting/analytics';
import { reactiveCreateTool } from '@/app/state/reactiveVariables';
import { Button } from '@/shared/components/buttons/Button';
import { KeyboardScrollView } from '@/shared/components/forms/KeyboardScrollView';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
import { useScreenHeader } from '@/shared/components/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';
import type { ColorName } from '@/shared/components/theme/styleInputs';
import { AIPrompt } from './AIPrompt';

const header = (
  <ScreenHeader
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
