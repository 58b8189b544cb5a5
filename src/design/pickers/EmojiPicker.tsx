import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { ScreenHeader } from '../headers/ScreenHeader';
import { TextButton } from '../headers/TextButton';
import { useScreenHeader } from '../headers/useScreenHeader';
import { ActivityIndicatorScreen } from '../primitives/ActivityIndicatorScreen';
import type { EmojiBrowserProps } from './EmojiBrowser';

const { EmojiBrowser } = loadLater(() => import('./EmojiBrowser'));

export interface EmojiPickerProps extends EmojiBrowserProps {
  /** Off for a picker that is only a part of its screen. */
  updateHeaderContent?: boolean | undefined;
}

/** A searchable grid of emoji. As a screen it gives the picked one to the field that opened it. */
export function EmojiPicker({ updateHeaderContent = true, ...props }: EmojiPickerProps) {
  return (
    <>
      {updateHeaderContent && !props.condensed ? <EmojiPickerHeader /> : null}
      <WaitForCode fallback={<ActivityIndicatorScreen backgroundColor="white" />}>
        <EmojiBrowser {...props} />
      </WaitForCode>
    </>
  );
}

const header = (
  <ScreenHeader
    inColumn
    variant="modalCenteredTitle"
    LeftAlignedComponent={<TextButton label="Back" useGoBack />}
  />
);

function EmojiPickerHeader() {
  useScreenHeader(header);
  return null;
}
