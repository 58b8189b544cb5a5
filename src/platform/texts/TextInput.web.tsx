import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput as PlatformInput, StyleSheet, type TextInputInstance, type TextStyle } from 'react-native';
import type { TextInputProps } from './TextInput.types';

/** Since Safari 26.2 and Firefox 152. */
const growsByItself = CSS.supports('field-sizing', 'content');
/** An iPhone zooms into fields with smaller letters, and stays there. */
const LEAST_FONT_SIZE = CSS.supports('-webkit-touch-callout', 'none') ? 16 : 0;

/** The caret shows the focus. The width is that of the place, however long the text. */
const look = {
  outlineStyle: 'none',
  fieldSizing: 'content',
  width: 0,
  minWidth: '100%',
} as object as TextStyle;

/** Gives a field the height of its text. */
function followText(field: HTMLElement): void {
  const frame = field.parentElement;
  if (!frame) return;
  // Else the page scrolls up while the field is measured.
  const { minHeight } = frame.style;
  frame.style.minHeight = `${frame.offsetHeight}px`;
  field.style.height = 'auto';
  field.style.height = `${field.scrollHeight + field.offsetHeight - field.clientHeight}px`;
  frame.style.minHeight = minHeight;
}

/** A text field that looks the same everywhere. */
export function TextInput({ rows = 1, style, ref, ...props }: TextInputProps) {
  const input = useRef<TextInputInstance>(null);
  const { multiline = false } = props;
  useImperativeHandle(ref, () => input.current as TextInputInstance, []);

  const follows = multiline && !growsByItself;
  useLayoutEffect(() => {
    if (follows) followText(input.current as unknown as HTMLElement);
  });
  useLayoutEffect(() => {
    if (!follows) return;
    const field = input.current as unknown as HTMLElement;
    let width = 0;
    const observer = new ResizeObserver(() => {
      if (field.offsetWidth !== width) followText(field);
      width = field.offsetWidth;
    });
    observer.observe(field);
    return () => observer.disconnect();
  }, [follows]);

  const { fontSize = 0 } = StyleSheet.flatten(style) ?? {};
  return (
    <PlatformInput
      {...props}
      ref={input}
      rows={rows}
      style={[look, style, fontSize < LEAST_FONT_SIZE && { fontSize: LEAST_FONT_SIZE }]}
    />
  );
}
