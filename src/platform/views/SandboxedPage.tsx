import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { SandboxedPageProps } from './SandboxedPage.types';

export function SandboxedPage({ html, onMessage, ref }: SandboxedPageProps) {
  const page = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    send: (text) => page.current?.postMessage(text),
    focus: () => page.current?.requestFocus(),
  }));
  return (
    <WebView
      ref={page}
      source={{ html }}
      originWhitelist={['*']}
      // It never leads anywhere else.
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || url.startsWith('data:')}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      showsVerticalScrollIndicator={false}
    />
  );
}
