import { TouchableRow } from '../buttons/TouchableRow';
import { type GlyphName, Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import type { ColorName } from '../theme/styleInputs';

const ICON_SIZE = 21;

export interface OptionItemProps {
  title?: string | undefined;
  /** Drawn in place of the label, with margins of its own. */
  TitleComponent?: ComponentInput;
  icon?: GlyphName | undefined;
  iconSize?: number | undefined;
  color?: ColorName | undefined;
  count?: number | undefined;
  disabled?: boolean | undefined;
  /** Runs after the menu has closed. */
  onPress?: (() => void) | undefined;
}

export function OptionItem({
  title,
  TitleComponent,
  icon,
  color,
  count,
  disabled,
  onPress,
  iconSize = ICON_SIZE,
}: OptionItemProps) {
  return (
    <TouchableRow paddingHorizontal="xl" paddingVertical="m" disabled={disabled} onPress={onPress}>
      {icon ? (
        <Box width={ICON_SIZE} alignItems="center">
          <Icon name={icon} size={iconSize} color={color} />
        </Box>
      ) : null}
      {TitleComponent ? (
        renderPropsComponent(TitleComponent)
      ) : (
        <Text fullWidth color={color} marginLeft={icon ? 'm' : 'none'}>
          {title}
        </Text>
      )}
      {count ? <ItemCountBadge count={count} /> : null}
    </TouchableRow>
  );
}

function ItemCountBadge({ count }: { count: number }) {
  return (
    <Box
      height={20}
      minWidth={20}
      alignItems="center"
      justifyContent="center"
      backgroundColor="black"
      borderRadius="badge"
    >
      <Text variant="metadata-m" fontWeight="medium" color="white" marginTop="xxxs" marginHorizontal="xxs">
        {count}
      </Text>
    </Box>
  );
}
