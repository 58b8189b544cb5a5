import type { SyntheticEvent } from 'react';
import type { WebPageProps } from './WebPage.types';

export function WebPage({ uri, incognito, onNavigationStateChange }: WebPageProps) {
  const report = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    try {
      const url = currentTarget.contentWindow?.location.href;
      if (url) onNavigationStateChange?.({ url, loading: false });
    } catch {
      // Where other sites lead to is theirs alone.
    }
  };
  return (
    <iframe
      title="Web page"
      src={uri}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      style={{ flex: 1, border: 0 }}
      onLoad={report}
      {...{ credentialless: incognito }}
    />
  );
}
