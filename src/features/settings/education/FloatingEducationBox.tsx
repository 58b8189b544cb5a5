import { type Ref, useImperativeHandle, useState } from 'react';
import { DASHBOARD_BOTTOM_TAB_BAR_HEIGHT, DASHBOARD_HEADER_HEIGHT } from '@/core/config/constants';
import { Icon } from '@/design/icons/Icon';
import { useMeasuredView } from '@/design/layout/useMeasuredView';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Overlay } from '@/design/modals/Overlay';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';
import type { ColorName } from '@/design/theme/styleInputs';
import { type PointerXPosition, placePointer } from './pointerPlace';

const POINTER_OFFSET = 12;
const SIDE_MARGINS = 40;
const LIKELY_HEIGHT = 410;

export interface FloatingEducationBoxHandle {
  show: () => void;
  hide: () => void;
  toggle: () => void;
}

interface FloatingEducationBoxProps {
  top?: number;
  bottom?: number;
  width?: number;
  /** The edge that the pointer sticks out of. */
  pointerYPosition?: 'top' | 'bottom';
  pointerXPosition?: PointerXPosition;
  pointerXCoords?: number;
  primaryPointerColor?: ColorName;
  /** Of the pointer where the card has no room for both panels. */
  secondaryPointerColor?: ColorName;
  /** A tint that takes every touch. */
  showOverlay?: boolean;
  overlayColor?: ColorName;
  overlayOpacity?: number;
  overlayMarginTop?: number;
  overlayMarginBottom?: number;
  /** The panel that keeps its content where there is no room for both. */
  preferredPanelComponent?: 'top' | 'bottom';
  TopPanelComponent?: ComponentInput;
  BottomPanelComponent?: ComponentInput;
  /** With it the card is hidden at first. */
  ref?: Ref<FloatingEducationBoxHandle>;
}

/** A card that points at something on the screen beneath. */
export function FloatingEducationBox({ ref, ...props }: FloatingEducationBoxProps) {
  const [isShown, setIsShown] = useState(!ref);
  useImperativeHandle(ref, () => ({
    show: () => setIsShown(true),
    hide: () => setIsShown(false),
    toggle: () => setIsShown((shown) => !shown),
  }));
  return isShown ? <Card {...props} /> : null;
}

function Card({
  top,
  bottom,
  width,
  pointerYPosition,
  pointerXPosition = 'left',
  pointerXCoords,
  primaryPointerColor,
  secondaryPointerColor = primaryPointerColor,
  showOverlay = false,
  overlayColor = 'primary',
  overlayOpacity = 0.9,
  overlayMarginTop,
  overlayMarginBottom,
  preferredPanelComponent = 'bottom',
  TopPanelComponent,
  BottomPanelComponent,
}: Omit<FloatingEducationBoxProps, 'ref'>) {
  const window = useWindowDimensions();
  const [MeasuredCard, card] = useMeasuredView();
  const room = window.height - DASHBOARD_BOTTOM_TAB_BAR_HEIGHT - DASHBOARD_HEADER_HEIGHT;
  const isCompact = (top ?? 0) + LIKELY_HEIGHT > room;
  const drawPanel = (panel: 'top' | 'bottom', content: ComponentInput) =>
    isCompact && panel !== preferredPanelComponent ? null : renderPropsComponent(content);
  const isAtTop = pointerYPosition === 'top';
  return (
    <Box
      position="absolute"
      width="100%"
      height="100%"
      alignItems="center"
      pointerEvents={showOverlay ? 'auto' : 'box-none'}
    >
      {showOverlay && (
        <Overlay
          visible
          backgroundColor={overlayColor}
          opacity={overlayOpacity}
          style={{ marginTop: overlayMarginTop, marginBottom: overlayMarginBottom }}
        />
      )}
      <Box position="absolute" style={{ top, bottom, width: width ?? window.width - SIDE_MARGINS }}>
        <MeasuredCard>
          <SimpleShadow color="primary" opacity={0.03} borderRadius="floatingEducationBox">
            <Box
              borderRadius="floatingEducationBox"
              overflow="hidden"
              style={{ minHeight: isCompact ? undefined : LIKELY_HEIGHT / 2 }}
            >
              <Box flex={1} backgroundColor="almond">
                {drawPanel('top', TopPanelComponent)}
              </Box>
              <Box flex={1} backgroundColor="white">
                {drawPanel('bottom', BottomPanelComponent)}
              </Box>
            </Box>
          </SimpleShadow>
        </MeasuredCard>
        <Box
          position="absolute"
          style={{
            elevation: 4,
            [isAtTop ? 'top' : 'bottom']: -POINTER_OFFSET,
            ...placePointer(pointerXPosition, card?.width ?? 0, pointerXCoords),
          }}
        >
          <Icon
            name={isAtTop ? 'EducationPointerUp' : 'EducationPointerDown'}
            color={isCompact ? secondaryPointerColor : primaryPointerColor}
          />
        </Box>
      </Box>
    </Box>
  );
}
