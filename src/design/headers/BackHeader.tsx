import type { HeaderVariant } from './AlignedComponent';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { TextButton } from './TextButton';
import { TitleText } from './TitleText';

interface BackHeaderProps
  extends Pick<ScreenHeaderProps, 'RightAlignedComponent' | 'titleWidthRatio' | 'inColumn'> {
  variant?: HeaderVariant;
  title?: string;
  backLabel?: string;
}

/** A title, and a text at its left that leaves the screen. */
export const BackHeader = ({
  variant = 'centeredTitle',
  title,
  backLabel = 'Back',
  titleWidthRatio = 3,
  inColumn = true,
  RightAlignedComponent,
}: BackHeaderProps) => (
  <ScreenHeader
    variant={variant}
    inColumn={inColumn}
    titleWidthRatio={titleWidthRatio}
    LeftAlignedComponent={<TextButton label={backLabel} useGoBack />}
    TitleComponent={title ? <TitleText title={title} /> : undefined}
    RightAlignedComponent={RightAlignedComponent}
  />
);
