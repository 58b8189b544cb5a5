import { useLayoutEffect } from 'react';
import { LayoutAnimation } from 'react-native';
import { EDITOR_TOOLBAR_HEIGHT } from '@/core/config/constants';
import { useBottomEdge } from '@/design/layout/bottomEdge';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { GenericToolbarButton, ToolbarButton } from './ToolbarButton';
import { ToolbarProvider } from './ToolbarProvider';
import type { SelectedFormats } from './useSetupEditor';

interface EditorToolbarProps extends Pick<BoxProps, 'onFocus' | 'onBlur'> {
  visible: boolean;
  selectedFormats: SelectedFormats;
  onFormat: (name: string, value: unknown) => void;
  onLinkButtonPress: () => void;
}

const shadow = `0 -2px 2px ${colorWithOpacity({ color: 'black', opacity: 0.1 })}`;
const ease = () => LayoutAnimation.configureNext(LayoutAnimation.create(75, 'easeInEaseOut', 'opacity'));
const line = <Divider variant="vertical" color="greyLight" thickness={1} />;

/** The formats of what is selected in a note. A press leaves the focus in the text. */
export function EditorToolbar({
  visible,
  selectedFormats,
  onFormat,
  onLinkButtonPress,
  ...focus
}: EditorToolbarProps) {
  useLayoutEffect(() => {
    if (!visible) return undefined;
    ease();
    return ease;
  }, [visible]);
  useBottomEdge(visible ? EDITOR_TOOLBAR_HEIGHT : 0);
  if (!visible) return null;
  return (
    <ToolbarProvider selectedFormats={selectedFormats} format={onFormat}>
      <Box {...keepFieldFocus} {...focus} role="toolbar" aria-label="Formats">
        <Box
          variant="basicRow"
          justifyContent="space-evenly"
          height={EDITOR_TOOLBAR_HEIGHT}
          backgroundColor="white"
          style={{ boxShadow: shadow }}
        >
          <ToolbarButton
            icon="EditorToolbarHeading"
            label="Heading"
            name="header"
            valueOn={1}
            valueOff={false}
          />
          <ToolbarButton
            icon="EditorToolbarBlockquote"
            label="Quote"
            name="blockquote"
            valueOn
            valueOff={false}
          />
          <ToolbarButton
            icon="EditorToolbarBulletList"
            label="Bulleted list"
            name="list"
            valueOn="bullet"
            valueOff={false}
          />
          <ToolbarButton
            icon="EditorToolbarOrderedList"
            label="Numbered list"
            name="list"
            valueOn="ordered"
            valueOff={false}
          />
          {line}
          <ToolbarButton icon="EditorToolbarBold" label="Bold" name="bold" valueOn valueOff={false} />
          <ToolbarButton
            icon="EditorToolbarUnderline"
            label="Underline"
            name="underline"
            valueOn
            valueOff={false}
          />
          <ToolbarButton icon="EditorToolbarItalic" label="Italic" name="italic" valueOn valueOff={false} />
          <GenericToolbarButton icon="EditorToolbarHyperlink" label="Link" onPress={onLinkButtonPress} />
          {line}
          <ToolbarButton
            icon="EditorToolbarIndent"
            label="Indent"
            name="indent"
            valueOn="+1"
            valueOff={false}
          />
          <ToolbarButton
            icon="EditorToolbarOutdent"
            label="Outdent"
            name="indent"
            valueOn="-1"
            valueOff={false}
          />
        </Box>
      </Box>
    </ToolbarProvider>
  );
}
