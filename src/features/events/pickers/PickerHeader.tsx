import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { TitleText } from '@/design/headers/TitleText';

interface PickerHeaderProps {
  title: string;
  backLabel: 'Back' | 'Cancel';
}

/** Of a screen that closes with the choice. */
export const PickerHeader = ({ title, backLabel }: PickerHeaderProps) => (
  <ScreenHeader
    variant="modalCenteredTitle"
    inColumn
    titleWidthRatio={2}
    LeftAlignedComponent={<TextButton label={backLabel} useGoBack />}
    TitleComponent={<TitleText title={title} />}
  />
);
