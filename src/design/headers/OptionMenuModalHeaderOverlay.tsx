import { useReactiveVar } from '@apollo/client/react';
import { memo } from 'react';
import type { DimensionValue } from 'react-native';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { Box } from '../primitives/Box';
import type { HeaderVariant } from './AlignedComponent';

interface OptionMenuModalHeaderOverlayProps {
  variant?: HeaderVariant | undefined;
  height: DimensionValue;
}

/** A menu opened in a modal screen dims only the content; this dims the header with it. */
export const OptionMenuModalHeaderOverlay = memo(function OptionMenuModalHeaderOverlay({
  variant,
  height,
}: OptionMenuModalHeaderOverlayProps) {
  const isMenuOpen = useReactiveVar(reactiveOptionMenuVisible);
  if (!isMenuOpen || (variant !== 'modalCenteredTitle' && variant !== 'customModal')) return null;
  return (
    <Box
      position="absolute"
      top={0}
      left={0}
      width="100%"
      height={height}
      backgroundColor="black"
      opacity={0.5}
    />
  );
});
