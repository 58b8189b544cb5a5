import { WebView, type WebViewProps } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';

export function WebPage({ uri, ...props }: WebPageProps) {
  return <WebView source={{ uri }} {...(props as WebViewProps)} />;
}
