import { type ComponentType, Fragment, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { addListener } from '@/core/state/eventBus';
import { wait } from '@/core/timing/wait';
import { TouchableRow } from '../buttons/TouchableRow';
import { type GlyphName, Icon } from '../icons/Icon';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { Modal } from '../modals/Modal';
import { Box, type BoxProps } from '../primitives/Box';
import { Divider } from '../primitives/Divider';
import { generateLayoutRectangle } from '../primitives/generateLayoutRectangle';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import { BoxShadow } from '../shadows/BoxShadow';
import { getAlignmentProps } from './getAlignmentProps';

export const OPTIONS_POPOVER_WIDTH = 208;
const CLOSING_MS = 350;

export interface PopoverOption {
  /** Also the key of the row. */
  label?: string;
  iconName?: GlyphName | undefined;
  destructive?: boolean | undefined;
  hidePopoverOnPress?: boolean | undefined;
  onPress?: (() => void) | undefined;
  /** Takes the place of the row. */
  CustomComponent?: ComponentInput;
}

export interface OptionsPopoverProps extends BoxProps {
  options: readonly PopoverOption[];
  /** After these rows the separator is thick. */
  separatorIndices?: readonly number[] | undefined;
  ActivationButton?: ComponentType<{ onPress: () => void }> | undefined;
  popoverWidth?: number | undefined;
}

/** A small menu that opens over its button. */
export function OptionsPopover({
  options,
  separatorIndices = [],
  ActivationButton,
  popoverWidth = OPTIONS_POPOVER_WIDTH,
  ...style
}: OptionsPopoverProps) {
  const [visible, setVisible] = useState(false);
  const [button, setButton] = useState(generateLayoutRectangle);
  const place = useRef<React.ComponentRef<typeof View>>(null);
  const chosen = useRef(false);
  const { width, height } = useWindowDimensions();

  const measure = (done?: () => void) =>
    place.current?.measureInWindow((x, y, buttonWidth, buttonHeight) => {
      setButton({ x, y, width: buttonWidth, height: buttonHeight });
      done?.();
    });
  const follow = useEffectEvent(() => measure());
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another window the button has another place
  useEffect(() => follow(), [width, height]);

  useEffect(() => addListener('toggleOptionsPopoverVisibility', setVisible), []);

  const choose = async ({ hidePopoverOnPress = true, onPress }: PopoverOption) => {
    if (hidePopoverOnPress) {
      if (chosen.current) return;
      chosen.current = true;
      setVisible(false);
      await wait(CLOSING_MS);
      chosen.current = false;
    }
    onPress?.();
  };

  return (
    <>
      {ActivationButton ? (
        <View ref={place} style={{ opacity: visible ? 0.25 : 1 }}>
          <ActivationButton onPress={() => measure(() => setVisible(true))} />
        </View>
      ) : null}
      <Modal
        visible={visible}
        label="Options"
        onDismiss={() => setVisible(false)}
        animationType="none"
        overlayOpacity={0}
        backgroundColor="none"
        borderRadius="none"
        width={popoverWidth}
        overflow="visible"
        {...getAlignmentProps(popoverWidth, width, button)}
        {...style}
      >
        <BoxShadow innerOffset={[0, 1]} outerOffset={[-1, -1]} distance={8} borderRadius="optionsPopover">
          <Box backgroundColor="white" borderRadius="optionsPopover" overflow="hidden">
            {options.map((option, index) => (
              <Fragment key={option.CustomComponent ? `custom-component${index}` : option.label}>
                {index > 0 ? (
                  <Divider variant="horizontal" thickness={separatorIndices.includes(index - 1) ? 6 : 1} />
                ) : null}
                {option.CustomComponent ? (
                  renderPropsComponent(option.CustomComponent)
                ) : (
                  <OptionItem {...option} onPress={() => choose(option)} />
                )}
              </Fragment>
            ))}
          </Box>
        </BoxShadow>
      </Modal>
    </>
  );
}

function OptionItem({ label, iconName, destructive, onPress }: PopoverOption) {
  return (
    <TouchableRow padding="s" onPress={onPress}>
      <Box variant="basicRow" flex={1}>
        <Text
          variant="subtext"
          fontWeight="medium"
          numberOfLines={1}
          ellipsizeMode="tail"
          flexShrink={1}
          color={destructive ? 'red' : 'primary'}
          marginRight="xs"
        >
          {label}
        </Text>
      </Box>
      {iconName ? <Icon name={iconName} size={16} /> : null}
    </TouchableRow>
  );
}
