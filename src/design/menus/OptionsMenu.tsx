import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Keyboard, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_PAGINATION_THRESHOLD } from '@/core/config/constants';
import { reactiveOptionMenuVisible } from '@/core/state/reactiveVariables';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import { BottomSheetV2 } from '../sheets/BottomSheetV2';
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
  const window = useWindowDimensions();
  const [{ attach, open, hide, choose, cancelOpening, isOpening }] = useState(createMenuControl);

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

  useEffect(
    () => () => {
      cancelOpening();
      if (reactiveOptionMenuVisible()) reactiveOptionMenuVisible(false);
    },
    [cancelOpening],
  );

  // Large letters need more than the rows usually take.
  const [textEnd, setTextEnd] = useState(0);
  const [listHeight, setListHeight] = useState(0);
  const margin = insets.bottom + spacing.xs;
  const height = Math.max(
    (options.length + HEADER_ROWS) * ROW_HEIGHT + insets.bottom,
    textEnd + listHeight + margin,
  );
  const sheet = {
    snapPoints: [Math.min(height, window.height - insets.top - ROW_HEIGHT)],
    label: title ?? (type === 'confirm' ? DEFAULT_CONFIRM_TITLE : DEFAULT_OPTIONS_TITLE),
    showBackdrop: true,
    showHandle: true,
    onRequestClose: handleClosed,
    children: (
      <>
        <View onLayout={({ nativeEvent: { layout } }) => setTextEnd(layout.y + layout.height)}>
          {renderPropsComponent(
            TitleComponent,
            <Text
              variant="display-m"
              fontWeight="medium"
              accessibilityRole="header"
              {...OptionsMenuTitleSpacing}
            >
              {title ?? (type === 'confirm' ? DEFAULT_CONFIRM_TITLE : DEFAULT_OPTIONS_TITLE)}
            </Text>,
          )}
          {SubtitleComponent || subtitle
            ? renderPropsComponent(SubtitleComponent, <Text {...OptionsMenuSubtitleSpacing}>{subtitle}</Text>)
            : null}
        </View>
        <BottomSheetFlatList
          data={options}
          keyExtractor={(_: OptionItemProps, index: number) => String(index)}
          renderItem={({ item }: { item: OptionItemProps }) => (
            <OptionItem {...item} onPress={() => choose(item.onPress)} />
          )}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReached ? DEFAULT_PAGINATION_THRESHOLD : undefined}
          showsVerticalScrollIndicator={false}
          onContentSizeChange={(_: number, size: number) => setListHeight(size)}
          contentContainerStyle={{ paddingTop: spacing.s, marginBottom: margin }}
        />
      </>
    ),
  };

  if (!variant?.includes('modal')) return <BottomSheetV2 {...sheet} ref={attach} />;
  return (
    <BottomSheetV2 {...sheet} variant={variant === 'modal' ? 'modal' : 'modal-no-header'} ref={attach} />
  );
}
