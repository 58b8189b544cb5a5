import { useReactiveSettings } from '@/core/state/settings';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { translateColorValues } from '@/design/theme/colorMaths';
import { textVariants } from '@/design/theme/variants';
import type { TemplateRecord } from './tileItem';

interface TemplateFolderTileFooterProps {
  item: TemplateRecord;
  disabled?: boolean | undefined;
  disabledOpacity?: number;
  onPress: () => void;
}

export function TemplateFolderTileFooter({
  item,
  disabled,
  disabledOpacity = 1,
  onPress,
}: TemplateFolderTileFooterProps) {
  const [, , darker, mid, text] = translateColorValues(item.background ?? undefined);
  const isFixed = useReactiveSettings('dashboard').folders.layout === 'fixed';
  return (
    <>
      <Text
        variant="subtext"
        numberOfLines={2}
        ellipsizeMode="tail"
        hexColor={mid}
        height={isFixed ? 2 * textVariants.subtext.lineHeight : undefined}
      >
        {item.description}
      </Text>
      <Box variant="basicRow" columnGap="xxs" marginTop="s">
        <Shape variant="circle" size={14} backgroundColor="blueLight">
          <Icon name="Check" size={8} color="white" />
        </Shape>
        <Text variant="microtext" hexColor={mid}>
          By Tarvo
        </Text>
      </Box>
      <Box marginTop="xs">
        <ActionButton
          variant="secondaryAction"
          label="Add folder"
          labelColor={text}
          backgroundColor={darker}
          disabled={disabled}
          disabledOpacity={disabledOpacity}
          accessibilityLabel={`Add folder ${item.name ?? ''}`}
          onPress={onPress}
        />
      </Box>
    </>
  );
}
