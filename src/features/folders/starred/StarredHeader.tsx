import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';
import { OptionsButton } from './OptionsButton';

export const StarredHeader = () => (
  <ScreenHeader
    variant="modalCenteredTitle"
    titleWidthRatio={3}
    LeftAlignedComponent={<TextButton label="Close" color="softBlack" useGoBack />}
    TitleComponent={<TitleText title="Bookmarked" />}
    RightAlignedComponent={<OptionsButton />}
  />
);
