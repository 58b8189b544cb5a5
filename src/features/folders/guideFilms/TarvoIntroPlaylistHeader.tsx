import { BackButton } from '@/design/headers/BackButton';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { ScreenHeader } from '@/design/headers/ScreenHeader';

export const TarvoIntroPlaylistHeader = ({ onPressOptions }: { onPressOptions: () => void }) => (
  <ScreenHeader
    backgroundColor="softBlack"
    LeftAlignedComponent={
      <BackButton backgroundColor="whiteDarker" opacity={0.15} iconColor="white" useGoBack />
    }
    RightAlignedComponent={
      <PillButtonWithOpacity
        label="Options"
        labelVariant="button-s"
        textColor="white"
        backgroundColor="whiteDarker"
        backgroundOpacity={0.15}
        paddingHorizontal="s"
        onPress={onPressOptions}
      />
    }
  />
);
