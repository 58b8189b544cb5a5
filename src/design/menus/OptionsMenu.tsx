import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { column } from '../layout/SurfaceAwareContainer';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import { Sheet, type SheetVariant } from '../sheets/Sheet';
import { SheetList } from '../sheets/SheetList';
import { spacing } from '../theme/tokens';
import { createMenuControl } from './createMenuControl';
import { OptionItem, type OptionItemProps } from './OptionItem';
import { DEFAULT_CONFIRM_TITLE, DEFAULT_OPTIONS_TITLE } from './optionsMenuTexts';

export const OptionsMenuTitleSpacing = { marginHorizontal: 'xl' } as const;
export const OptionsMenuSubtitleSpacing = {
  marginHorizontal: 'xl',
  marginTop: 'xxs',
  paddingTop: 'xxxs',
} as const;

const ROW_HEIGHT = 50;
/** Title, subtitle and grab bar, counted in rows. */
const HEADER_ROWS = 2.75;

export interface OptionsMenuDisplay {
  options?: readonly OptionItemProps[];
  title?: string | undefined;
  subtitle?: string | undefined;
  TitleComponent?: ComponentInput;
  SubtitleComponent?: ComponentInput;
}

export interface OptionsMenuHandle {
  /** The given inputs lie over those of the host until the menu has closed. */
  show: (display?: OptionsMenuDisplay) => void;
  /** Settles when the menu has had the time to close. */
  hide: () => Promise<void>;
}

export interface OptionsMenuProps extends OptionsMenuDisplay {
  /** "modal" for hosts on modal screens: the menu stays below the header and dims it. */
  variant?: string | undefined;
  type?: 'options' | 'confirm' | undefined;
  /** Asks for the next page of options. */
  onEndReached?: (() => void) | undefined;
  ref?: Ref<OptionsMenuHandle>;
}

export function OptionsMenu({ variant, type, onEndReached, ref, ...display }: OptionsMenuProps) {
  const [override, setOverride] = useState<OptionsMenuDisplay>();
  const { options = [], title, subtitle, TitleComponent, SubtitleComponent } = { ...display, ...override };
  const insets = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(false);
  const [{ open, hide, choose, cancelOpening, isOpening }] = useState(() => createMenuControl(setOpen));

  const show = (given?: OptionsMenuDisplay) => {
    Keyboard.dismiss();
    if (given) setOverride(given);
    open();
  };
  const handleClosed = () => {
    // Unless the next showing has begun already.
    if (!isOpening()) setOverride(undefined);
  };
  useImperativeHandle(ref, () => ({ show, hide }));

  useEffect(() => cancelOpening, [cancelOpening]);

  const defaultTitle = type === 'confirm' ? DEFAULT_CONFIRM_TITLE : DEFAULT_OPTIONS_TITLE;
  return (
    <Sheet
      variant={variant?.includes('modal') ? (variant as SheetVariant) : undefined}
      open={isOpen}
      onClose={hide}
      label={title ?? defaultTitle}
      snapPoints={[(options.length + HEADER_ROWS) * ROW_HEIGHT + insets.bottom]}
      showBackdrop
      showHandle
      onRequestClose={handleClosed}
    >
      <Box flexGrow={1} flexShrink={1} {...column}>
        {renderPropsComponent(
          TitleComponent,
          <Text
            variant="display-m"
            fontWeight="medium"
            accessibilityRole="header"
            {...OptionsMenuTitleSpacing}
          >
            {title ?? defaultTitle}
          </Text>,
        )}
        {SubtitleComponent || subtitle
          ? renderPropsComponent(SubtitleComponent, <Text {...OptionsMenuSubtitleSpacing}>{subtitle}</Text>)
          : null}
        <SheetList
          data={options}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => <OptionItem {...item} onPress={() => choose(item.onPress)} />}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReached ? DEFAULT_PAGINATION_THRESHOLD : undefined}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: spacing.s, paddingBottom: insets.bottom + spacing.xs }}
        />
      </Box>
    </Sheet>
  );
}
