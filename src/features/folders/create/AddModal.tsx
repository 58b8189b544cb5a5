import { useReactiveVar } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react';
// biome-ignore lint/style/noRestrictedImports: it ends above the foot of the screen
import { ScrollView, StyleSheet, type View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { reactiveAddModalOpen } from '@/core/state/reactiveVariables';
import { IconButton } from '@/design/headers/IconButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { useWindowDimensions } from '@/design/layout/useWindowDimensions';
import { Overlay } from '@/design/modals/Overlay';
import { useLingering } from '@/design/modals/useLingering';
import { useMenu } from '@/design/modals/useMenu';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { useOpenSheet } from '@/design/sheets/openSheets';
import { spacing } from '@/design/theme/tokens';
import { holdFocus } from '@/platform/focus/holdFocus';
import { useDiscussionByExternalChatId } from '../data/folderLookups';
import { useFolderLists } from '../defaultLists/useFolderLists';
import { AIButton } from './AIButton';
import { OptionItem } from './OptionItem';
import { useOptions } from './useOptions';

const SLIDE_MS = 300;
const COLUMNS = 3;
const MAX_CELL_HEIGHT = 115;

interface AddModalProps {
  variant: 'global' | 'folder';
}

const close = () => void reactiveAddModalOpen(false);

/** The sheet with everything that can be made. Its host screen draws it last. */
export function AddModal({ variant }: AddModalProps) {
  const isFocused = useIsFocused();
  const isOpen = useReactiveVar(reactiveAddModalOpen) && isFocused;
  const isShown = useLingering(isOpen, SLIDE_MS);
  const { bottom } = usePlatformInsets();
  const window = useWindowDimensions();
  const isGlobal = variant === 'global';
  const maxHeight = isGlobal ? 0.8 * window.height : 0.55 * window.height + bottom;
  useMenu(close, isOpen);
  useOpenSheet(isOpen);

  // The sheets of all screens share one state: left open, it would open the one of the next screen.
  useEffect(() => (isOpen ? close : undefined), [isOpen]);

  const sunk = useSharedValue(1);
  useEffect(() => {
    sunk.set(withTiming(isOpen ? 0 : 1, { duration: SLIDE_MS }));
  }, [isOpen, sunk]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: `${100 * sunk.get()}%` }] }));

  return (
    <Box style={styles.layer}>
      <Overlay visible={isOpen} backgroundColor="black" opacity={0.6} onPress={close} />
      <Animated.View style={[styles.sheet, sliding]}>
        {isShown && <Sheet isGlobal={isGlobal} maxHeight={maxHeight} paddingBottom={isGlobal ? 0 : bottom} />}
      </Animated.View>
    </Box>
  );
}

interface SheetProps {
  isGlobal: boolean;
  /** It is no higher than what it holds. */
  maxHeight: number;
  paddingBottom: number;
}

function Sheet({ isGlobal, maxHeight, paddingBottom }: SheetProps) {
  const { discussion } = useDiscussionByExternalChatId({ skip: isGlobal });
  const options = useOptions(discussion?.id);
  const { width } = useWindowDimensions();
  const gutter = spacing[useSurfaceAwareGutters()];
  const cellWidth = Math.floor((width - 2 * gutter - (COLUMNS - 1) * spacing.s) / COLUMNS);
  const sheet = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (sheet.current ? holdFocus(sheet.current) : undefined), []);
  // Most of what it offers goes into one of the lists.
  const readAhead = useEffectEvent(useFolderLists().readAhead);
  useEffect(() => (isGlobal ? readAhead() : undefined), [isGlobal]);

  return (
    <SurfaceAwareContainer
      ref={sheet}
      role="dialog"
      aria-label="Add new item"
      tabIndex={-1}
      backgroundColor="whiteDarker"
      borderTopLeftRadius="addModal"
      borderTopRightRadius="addModal"
      style={{ maxHeight, paddingBottom }}
    >
      <Text role="heading" variant="headline-s" fontWeight="bold" textAlign="center" marginTop="xl">
        Add new item
      </Text>
      <Box position="absolute" style={{ top: spacing.m, right: gutter }}>
        <IconButton
          icon="XCloseBold"
          size={14}
          accessibilityLabel="Close"
          backgroundColor="greyLight"
          onPress={close}
        />
      </Box>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.options}>
        <Box
          flexDirection="row"
          flexWrap="wrap"
          justifyContent={options.length < COLUMNS ? 'center' : 'flex-start'}
          columnGap="s"
          marginTop="xs"
        >
          {options.map((option) => (
            <OptionItem
              key={option.label}
              option={option}
              width={cellWidth}
              height={Math.min(cellWidth, MAX_CELL_HEIGHT)}
            />
          ))}
        </Box>
      </ScrollView>
      {isGlobal && <AIButton />}
    </SurfaceAwareContainer>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  options: { flexGrow: 0 },
});
