import { Button, type ButtonProps } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';

interface BlockButtonsProps {
  BackButtonLabel?: ComponentInput;
  NextButtonLabel?: ComponentInput;
  showSkip?: boolean;
  onPressBack?: () => void;
  onPressNext?: () => void;
  onPressSkip?: () => void;
}

const HalfRow = (props: ButtonProps) => (
  <Button flex={1} marginHorizontal="none" padding="none" paddingVertical="s" {...props} />
);

/** The footer of a series of tips. */
export const BlockButtons = ({
  BackButtonLabel,
  NextButtonLabel,
  showSkip = false,
  onPressBack,
  onPressNext,
  onPressSkip,
}: BlockButtonsProps) => (
  <Box width="100%" marginTop="l">
    <Box flexDirection="row" columnGap="s">
      {BackButtonLabel && (
        <HalfRow variant="outlineBlock" onPress={onPressBack}>
          {renderPropsComponent(BackButtonLabel)}
        </HalfRow>
      )}
      {NextButtonLabel && (
        <HalfRow variant="primaryBlock" onPress={onPressNext}>
          {renderPropsComponent(NextButtonLabel)}
        </HalfRow>
      )}
    </Box>
    {showSkip && (
      <Button marginTop="s" onPress={onPressSkip}>
        <Text>Skip</Text>
      </Button>
    )}
  </Box>
);
