import { type ComponentProps, use } from 'react';
import { Text as FullText, StyleSheet } from 'react-native';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import { hasOnly, resolveStyle } from '../views/plainElement.web';

/** Some are for phones only. */
const PLAIN = new Set([
  ...['style', 'children', 'numberOfLines', 'selectable'],
  ...['allowFontScaling', 'maxFontSizeMultiplier', 'ellipsizeMode'],
]);

const styles = StyleSheet.create({
  look$raw: {
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'inline',
    // Within a heading or a button, texts would take over its letters.
    font: '14px sans-serif',
    position: 'relative',
    textAlign: 'start',
    userSelect: 'none',
    whiteSpace: 'pre-wrap',
    wordWrap: 'break-word',
  } as object,
  oneLine: {
    maxWidth: '100%',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    wordWrap: 'normal',
  } as object,
});

/** Most texts are only read: drawn as nothing but their element they take a third of the time. */
export function Text(props: ComponentProps<typeof FullText>) {
  const { numberOfLines = 0, selectable, style, children } = props;
  const isPlain = typeof children === 'string' && numberOfLines <= 1 && !selectable && hasOnly(props, PLAIN);
  if (use(TextAncestorContext) || !isPlain) return <FullText {...props} />;
  const look = [styles.look$raw, numberOfLines === 1 && styles.oneLine, style];
  return (
    <div dir="auto" {...resolveStyle(look)}>
      {children}
    </div>
  );
}
