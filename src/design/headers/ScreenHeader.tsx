import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NAVIGATION_HEADER_HEIGHT } from '@/core/config/constants';
import { MeasuredInsets } from '@/platform/layers/MeasuredInsets';
import { column } from '../layout/SurfaceAwareContainer';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { type ColorInput, colorWithOpacity } from '../theme/colorMaths';
import type { SpacingName } from '../theme/styleInputs';
import { AlignedComponent, type HeaderVariant } from './AlignedComponent';
import { OptionMenuModalHeaderOverlay } from './OptionMenuModalHeaderOverlay';

export interface ScreenHeaderProps {
  variant?: HeaderVariant | undefined;
  height?: number | undefined;
  backgroundColor?: ColorInput | undefined;
  backgroundOpacity?: number | undefined;
  paddingHorizontal?: SpacingName | undefined;
  paddingLeft?: SpacingName | undefined;
  paddingRight?: SpacingName | undefined;
  /** Ends where the column of the content does. */
  inColumn?: boolean | undefined;
  /** How many times as wide as a side slot the title is. */
  titleWidthRatio?: number | undefined;
  LeftAlignedComponent?: ComponentInput;
  TitleComponent?: ComponentInput;
  RightAlignedComponent?: ComponentInput;
}

export const ScreenHeader = (props: ScreenHeaderProps) => (
  <MeasuredInsets>
    <HeaderBar {...props} />
  </MeasuredInsets>
);

function HeaderBar({
  variant,
  height = NAVIGATION_HEADER_HEIGHT,
  backgroundColor = 'white',
  backgroundOpacity = 1,
  paddingHorizontal,
  paddingLeft,
  paddingRight,
  inColumn = false,
  titleWidthRatio = 1,
  LeftAlignedComponent,
  TitleComponent,
  RightAlignedComponent,
}: ScreenHeaderProps) {
  const { top } = useSafeAreaInsets();
  const gutter = useSurfaceAwareGutters();
  const spacer = variant === 'customModal' ? undefined : <Box flex={1} />;
  return (
    <Box
      style={{ backgroundColor: colorWithOpacity({ color: backgroundColor, opacity: backgroundOpacity }) }}
    >
      <Box
        variant="basicRow"
        columnGap="s"
        height={height}
        paddingHorizontal={paddingHorizontal ?? gutter}
        paddingLeft={paddingLeft}
        paddingRight={paddingRight}
        style={[{ marginTop: top }, inColumn && column]}
      >
        <AlignedComponent variant={variant} position="left">
          {renderPropsComponent(LeftAlignedComponent)}
        </AlignedComponent>
        <AlignedComponent variant={variant} position="title" titleWidthRatio={titleWidthRatio}>
          {renderPropsComponent(TitleComponent, spacer)}
        </AlignedComponent>
        <AlignedComponent variant={variant} position="right">
          {renderPropsComponent(RightAlignedComponent)}
        </AlignedComponent>
      </Box>
      <OptionMenuModalHeaderOverlay variant={variant} height={height + top} />
    </Box>
  );
}
