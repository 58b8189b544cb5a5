import { useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import type { WebBrowserProps } from './WebBrowser.types';

/** Web pages that people move through; it tells where they are. */
export function WebBrowser({ uri, settings, onVisit, ref }: WebBrowserProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }));
  return (
    <WebView<object>
      ref={view}
      source={{ uri }}
      {...(settings as Partial<WebViewProps>)}
      onNavigationStateChange={({ url, canGoBack, canGoForward }) =>
        onVisit({ url, canGoBack, canGoForward })
      }
    />
  );
}
