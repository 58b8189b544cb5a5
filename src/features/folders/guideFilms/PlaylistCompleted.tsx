import { useIsLowWindow } from '@/design/layout/useIsLowWindow';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ActionButton } from './ActionButton';
import { Thumbs } from './Thumbs';

interface PlaylistCompletedProps extends BoxProps {
  onPressRestart: () => void;
  onPressRemove: () => void;
}

/** Lies over the player once all films are over. */
export function PlaylistCompleted({ onPressRestart, onPressRemove, ...layout }: PlaylistCompletedProps) {
  const isLow = useIsLowWindow();
  return (
    <Box backgroundColor="darkBlack" flexDirection={isLow ? 'row' : 'column'} {...layout}>
      <Box flex={2} alignItems="center" justifyContent="center" paddingHorizontal="xxl">
        <Text variant="interaction-header" color="white">
          Was this helpful?
        </Text>
        <Text color="greyDarkest" textAlign="center" marginTop="s" marginBottom="xxxl">
          Your feedback helps our team improve Tarvo for everyone.
        </Text>
        <Thumbs isBig />
      </Box>
      <Box flex={1} justifyContent={isLow ? 'center' : undefined}>
        <ActionButton label="Rewatch these videos" marginBottom="xxl" onPress={onPressRestart} />
        <ActionButton label="Remove this video" onPress={onPressRemove} />
      </Box>
    </Box>
  );
}
