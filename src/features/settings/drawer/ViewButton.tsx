import { SettingButton } from '@/design/buttons/SettingButton';
import { type GlyphName, Icon } from '@/design/icons/Icon';

interface ViewButtonProps {
  label: string;
  glyph?: GlyphName;
  isCurrent?: boolean;
  onPress: () => void;
}

/** One of the views that a tab can be shown in. */
export function ViewButton({ label, glyph, isCurrent = false, onPress }: ViewButtonProps) {
  const color = isCurrent ? 'ctaPrimaryText' : 'primary';
  return (
    <SettingButton
      label={label}
      labelColor={color}
      LeftAlignedComponent={glyph && <Icon name={glyph} color={color} />}
      DescriptionComponent={
        isCurrent ? <Icon name="Check" height={12} width={16} color={color} /> : undefined
      }
      onPress={onPress}
    />
  );
}
