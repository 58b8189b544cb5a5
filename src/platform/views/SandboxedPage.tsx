import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import type { SandboxedPageProps } from './SandboxedPage.types';

export function SandboxedPage({ html, onMessage, ref }: SandboxedPageProps) {
  const page = useRef<WebView<object>>(null);
  // Phones that run short of memory end pages that lie in the background.
  const [run, setRun] = useState(1);
  const startAnew = () => setRun(run + 1);
  useImperativeHandle(ref, () => ({
    send: (text) => page.current?.postMessage(text),
    focus: () => page.current?.requestFocus(),
    blur: () => {},
  }));
  return (
    <WebView
      key={run}
      ref={page}
      source={{ html }}
      originWhitelist={['*']}
      // It never leads anywhere else.
      onShouldStartLoadWithRequest={({ url }) => url.startsWith('about:') || url.startsWith('data:')}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onContentProcessDidTerminate={startAnew}
      onRenderProcessGone={startAnew}
      hideKeyboardAccessoryView
      keyboardDisplayRequiresUserAction={false}
      showsVerticalScrollIndicator={false}
    />
  );
}
