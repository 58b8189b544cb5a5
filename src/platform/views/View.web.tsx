import { type ComponentProps, use } from 'react';
import { View as FullView, StyleSheet, type ViewStyle } from 'react-native';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import { hasOnly, resolveStyle } from './plainElement.web';

const PLAIN = new Set(['style', 'children']);

const { look$raw: look } = StyleSheet.create({
  look$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexBasis: 'auto',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
    zIndex: 0,
  } as ViewStyle,
});

/** Most views are only seen: drawn as nothing but their element they take a third of the time. */
export function View(props: ComponentProps<typeof FullView>) {
  if (use(TextAncestorContext) || !hasOnly(props, PLAIN)) return <FullView {...props} />;
  return <div {...resolveStyle([look, props.style])}>{props.children}</div>;
}
