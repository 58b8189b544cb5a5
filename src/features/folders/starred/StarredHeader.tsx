import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';
import { TextButton } from '@/shared/components/headers/TextButton';
import { TitleText } from '@/shared/components/headers/TitleText';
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
